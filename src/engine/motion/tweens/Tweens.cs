namespace Engine;

/// <summary>All tweens that play in a world. One that begins during a step moves from the next.</summary>
sealed class Tweens
{
    readonly List<Tween> running = [];

    public void Add(Tween tween)
    {
        if (tween.Listed) return;
        tween.Listed = true;
        running.Add(tween);
    }

    public void Step(Clock clock)
    {
        for (int i = 0, count = running.Count; i < count; i++)
        {
            var tween = running[i];
            if (tween.IsPlaying) tween.Step(tween.Unscaled ? clock.UnscaledDelta : clock.Delta);
        }
        running.RemoveAll(static t => t.IsOver || t.Outer is not null);
    }

    public void Kill(object target, bool complete)
    {
        for (int i = 0, count = running.Count; i < count; i++) running[i].KillFor(target, complete);
    }

    /// <summary>While game time stands still, what follows it doesn't move.</summary>
    public bool Any => running.Exists(static t => t.IsPlaying && !t.Endless && (t.Unscaled || Time.Scale > 0));
}
