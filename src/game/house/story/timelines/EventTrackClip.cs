namespace Lunvik.House;

/// <summary>Something happens when the timeline comes here.</summary>
public sealed class EventTrackClip(Action<Timeline> trigger) : TimelineClip
{
    protected override void OnEntered(Timeline line) => trigger(line);

    /// <summary>The sound of a page, or of cloth.</summary>
    public static EventTrackClip Swish(double start) => new(static _ => ZKApp.Audio.PlaySound("sfx_customization_catalogue_swipe")) { Start = start };
}

/// <summary>Something moves as long as the timeline is here, from 0 to 1, slow at both ends.</summary>
public sealed class MotionClip(Action<float> show) : TimelineClip
{
    protected override void OnMoved(Timeline line, float seconds) => show(Ease.InOutSine.At(seconds / (float)Length));
}
