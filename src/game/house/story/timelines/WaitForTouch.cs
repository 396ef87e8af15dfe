namespace Lunvik.House;

/// <summary>Here the timeline waits for the player, also when a late frame leads past it. Its track comes first, so that the others stand still with it.</summary>
sealed class WaitForTouchClip : TimelineClip
{
    protected override void OnEntered(Timeline line) => (line.IsPaused, line.Time) = (true, Start);
}

/// <summary>Lets the timeline beside it go on at a touch, wherever, or at the back key. After that the player also finds the way out.</summary>
sealed class TouchGoesOn : Component
{
    public required SceneObject Skip { get; init; }

    readonly IEventManager eventManager = GameServices.GetService<IEventManager>()!;

    protected override void OnCreated()
    {
        eventManager.AddEventListener<FullScreenTouchEvent>(OnTouched);
        eventManager.AddEventListener<TimelineSkipStepEvent>(OnSkipped);
    }

    protected override void OnDestroyed()
    {
        eventManager.RemoveEventListener<FullScreenTouchEvent>(OnTouched);
        eventManager.RemoveEventListener<TimelineSkipStepEvent>(OnSkipped);
    }

    void OnTouched(FullScreenTouchEvent? touch)
    {
        Get<Timeline>()!.IsPaused = false;
        if (Skip.Exists()) Skip.Active = true;
    }

    void OnSkipped(TimelineSkipStepEvent? skip) => Get<Timeline>()!.IsPaused = false;
}
