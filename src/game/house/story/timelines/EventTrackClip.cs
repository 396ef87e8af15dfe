namespace Lunvik.House;

/// <summary>Something happens when the timeline comes here, and perhaps something else when it leaves.</summary>
public sealed class EventTrackClip(Action<Timeline> trigger, Action<Timeline>? triggerExit = null) : TimelineClip
{
    protected override void OnEntered(Timeline line) => trigger(line);
    protected override void OnLeft(Timeline line) => triggerExit?.Invoke(line);
}

/// <summary>Something moves as long as the timeline is here, from 0 to 1, slow at both ends.</summary>
public sealed class MotionClip(Action<float> show) : TimelineClip
{
    protected override void OnMoved(Timeline line, float seconds) => show(Ease.InOutSine.At(seconds / (float)Length));
}
