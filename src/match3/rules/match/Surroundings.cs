using ZKQuorl.Flow;

namespace Match3Base;

/// <summary>The screens around a level. Without them it goes on by itself.</summary>
static class Surroundings
{
    public static IZKMachina? Screens => Match3Services.Instance.GetService<IZKMachina>();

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
