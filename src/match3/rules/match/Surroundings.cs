using ZKQuorl.Flow;

namespace Match3Base;

/// <summary>The screens and sounds around a level. Without them a level goes on by itself.</summary>
static class Surroundings
{
    public static IZKMachina? Screens => Match3Services.Instance.GetService<IZKMachina>();

    public static void PlaySound(string name) => GameServices.GetService<IAudioManager>()?.PlaySound(name);

    /// <summary>Calls back once, the next time this happens to the state.</summary>
    public static void Once(this IZKMachina screens, ZKMachinaStates state, StateCallback happened, Action then)
    {
        screens.AddStateListener(state, happened, Answer);

        void Answer(ZKMachinaScreenBase? screen)
        {
            screens.RemoveStateListener(state, happened, Answer);
            then();
        }
    }
}
