namespace Match3Base;

/// <summary>Decides what has to be so before Play starts a level.</summary>
public abstract class PreGameBehavior : Asset
{
    public abstract void AddPlayButtonAction(Button playButton, Action defaultAction);
}

/// <summary>Takes the player by the hand on the first boosters.</summary>
public sealed class PreGamePopupTutorial
{
    public required Action<List<BoosterButton>> HandlePregameTutorial { get; init; }
}
