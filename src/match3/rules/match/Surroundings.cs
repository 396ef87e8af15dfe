using ZKQuorl.Flow;

namespace Match3Base;

/// <summary>The screens and sounds around a level. Without them a level goes on by itself.</summary>
static class Surroundings
{
    public static IZKMachina? Screens => Match3Services.Instance.GetService<IZKMachina>();

    public static IAudioManager? Audio => GameServices.GetService<IAudioManager>();

    /// <summary>Not additively: one that still sounds is enough.</summary>
    public static void PlaySound(string name, bool additively = true) => Audio?.PlaySound(name, additively: additively);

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
