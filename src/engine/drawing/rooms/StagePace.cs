namespace Engine;

/// <summary>Draws moving rooms as nicely as this machine can in time. It never climbs back: a look that changes to and fro is worse than a plain one.</summary>
sealed class StagePace(bool hasCard)
{
    const int Frames = 30;
    const float Slow = 1 / 45f;

    int frames, slow;

    public StageLook Look { get; private set; } = hasCard ? StageLook.Smooth : StageLook.Quick;

    /// <summary>How long a frame took in which a room moved.</summary>
    public void Took(float seconds)
    {
        if (Look == StageLook.Quick) return;
        if (seconds > Slow) slow++;
        if (++frames < Frames) return;
        if (slow > Frames / 2) Look++;
        (frames, slow) = (0, 0);
    }
}
