using Match3Base;

namespace Lunvik.Levels;

/// <summary>Playing needs a life. Whoever has none finds more in the house.</summary>
public sealed class LunvikPreGameBehavior : PreGameBehavior
{
    public override void AddPlayButtonAction(Button playButton, Action defaultAction) => playButton.Clicked += () =>
    {
        var lives = GameStatus.Instance.LivesSystem;
        if (lives.GetCurrentLives() > 0 || lives.AreInfinityLivesActive()) defaultAction();
        else if (ZKMachina.Instance.IsIdle)
        {
            ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.Match3ReturnFromMatch3);
            ZKMachina.Instance.ScheduleTrigger(ZKMachinaStates.HOUSE, ZKMachinaTriggers.GetMoreLives);
        }
    };
}
