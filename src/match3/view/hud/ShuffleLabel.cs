namespace Match3Base;

/// <summary>Says that the pieces are being mixed, because no move was possible.</summary>
public sealed class ShuffleLabel : Component
{
    Sequence? sequence;
    Match3Initializer? match3Initializer;
    IEventManager? eventManager;

    public required HUDElementAnimationConfig animationConfig { get; init; }

    /// <summary>The heights between which it moves.</summary>
    public required float StartingY { get; init; }
    public required float EndY { get; init; }

    protected override void OnStarted()
    {
        match3Initializer = Scenes.Find<Match3Initializer>();
        if (match3Initializer is not null) match3Initializer.OnInitialize += Listen;
    }

    void Listen()
    {
        eventManager = Match3Services.Instance.GetService<IEventManager>();
        eventManager?.AddEventListener<OnShuffleEvent>(OnShuffle);
    }

    void OnShuffle(OnShuffleEvent? signal)
    {
        sequence?.Kill();
        var (position, angles, scale) = (Object.LocalPosition, Object.LocalAngles, Object.LocalScale);
        var rect = Object.Rect;
        rect.AnchoredPosition = rect.AnchoredPosition with { Y = StartingY };
        sequence = animationConfig.CreateAnimationSequence(rect, new(rect.AnchoredPosition.X, EndY)).OnComplete(() =>
            (Object.LocalPosition, Object.LocalAngles, Object.LocalScale) = (position, angles, scale)).Play();
    }

    protected override void OnDestroyed()
    {
        if (match3Initializer is not null) match3Initializer.OnInitialize -= Listen;
        eventManager?.RemoveEventListener<OnShuffleEvent>(OnShuffle);
    }
}
