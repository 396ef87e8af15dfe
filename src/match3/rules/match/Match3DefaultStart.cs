using ZKQuorl.Flow;
using static Match3Base.Surroundings;

namespace Match3Base;

/// <summary>Shows the start banner and lets the player begin when it has gone.</summary>
public class Match3DefaultStart : IStartGame
{
    public virtual void RunBeforeMatch3Initialize(IStageConfig stage) { }

    public virtual void RunAfterMatch3Initialize(IStageConfig stage)
    {
        Screens?.Once(ZKMachinaStates.START_BANNER, StateCallback.OnWillEnter, () => ZKApp.Audio.PlaySound("sfx_match3_stinger_match_start"));
        Screens?.ScheduleTrigger(ZKMachinaStates.MATCH3, ZKMachinaTriggers.Match3StartGame, stage as StageConfig);
    }

    public void RunAfterStartGameBannerExit(Action callback)
    {
        if (Screens is { } screens) screens.Once(ZKMachinaStates.START_BANNER, StateCallback.OnExit, callback);
        else callback();
    }
}
