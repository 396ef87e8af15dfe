using System.Collections;

namespace Lunvik.House;

/// <summary>Tells when the timeline beside it has come to its end.</summary>
public sealed class TimelineDirectorMonitor : Component
{
    Timeline director = null!;
    Action? onTimelineEnd;

    /// <summary>Called at once when it has ended already.</summary>
    public event Action? OnTimelineEnd
    {
        add { if (IsTimelineEnded()) value?.Invoke(); else onTimelineEnd += value; }
        remove => onTimelineEnd -= value;
    }

    protected override void OnCreated()
    {
        director = Get<Timeline>()!;
        // A timeline that stops would go back to its beginning, and never be found at its end.
        if (director.AtEnd == TimelineEnd.Stop) director.AtEnd = TimelineEnd.Hold;
        Run(Watch());
    }

    IEnumerator Watch()
    {
        yield return Wait.Until(IsTimelineEnded);
        onTimelineEnd?.Invoke();
    }

    public bool IsTimelineEnded() => (float)director.Time == (float)director.Duration;
}
