using System.Numerics;

namespace Engine;

/// <summary>One sound that is being heard. The game's thread steers it, the speaker's thread plays it.</summary>
sealed class Voice(AudioSource source, AudioClip clip)
{
    // Later than this a sound no longer belongs to what is seen.
    const int Latest = Samples.Rate / 8;

    short[]? take;
    Vector2 target, level;
    double place;
    float speed = 1;
    int blocksToGo = 1;
    bool loops, stopped, begun;

    public volatile bool Paused, IsOver;

    /// <summary>Takes over what the source has set, once a frame.</summary>
    public void Follow(float volume)
    {
        if (stopped) return;
        take ??= clip.Take();
        (loops, speed) = (source.Loop, Math.Clamp(source.Pitch, .05f, 8));
        var (left, right) = source.Loudness();
        target = new Vector2(left, right) * (volume / short.MaxValue);
    }

    /// <summary>Fades out, within a block at least, so that it ends without a click.</summary>
    public void Stop()
    {
        blocksToGo = Math.Max(1, (int)((source.Group?.Leaves ?? 0) * Samples.Rate * 2 / Speakers.Block));
        stopped = true;
    }

    /// <summary>Adds the next block to what the other voices play.</summary>
    public void Mix(Span<float> to)
    {
        bool silent = stopped || Paused;
        if (take is null || silent && level == Vector2.Zero) { Wait(to.Length / 2); return; }
        if (!begun && !Begin()) return;
        var goal = stopped ? level * (1 - 1f / blocksToGo) : Paused ? Vector2.Zero : target;
        var step = (goal - level) * (2f / to.Length);
        int length = take.Length / 2;
        for (int i = 0; i < to.Length; i += 2)
        {
            int from = (int)place;
            if (from >= length)
            {
                if (!loops || length == 0) { IsOver = true; return; }
                place %= length;
                from = (int)place;
            }
            int next = from + 1 < length ? from + 1 : loops ? 0 : from;
            float part = (float)(place - from);
            level += step;
            to[i] += level.X * float.Lerp(take[2 * from], take[2 * next], part);
            to[i + 1] += level.Y * float.Lerp(take[2 * from + 1], take[2 * next + 1], part);
            place += speed;
        }
        level = goal;
        IsOver = stopped && --blocksToGo == 0;
    }

    void Wait(int samples)
    {
        if (stopped) IsOver = true;
        else if (!Paused) place += samples;
    }

    bool Begin()
    {
        begun = true;
        if (place > Latest && !loops) { IsOver = true; return false; }
        // A sound begins with its full strength: the hit of a mallet is over in a moment.
        (place, level) = (0, target);
        return true;
    }

    /// <summary>Lets time pass where nobody hears it.</summary>
    public void Pass(float seconds)
    {
        if (!Paused) place += seconds * speed * Samples.Rate;
        IsOver = stopped || !loops && place >= clip.Seconds * Samples.Rate;
    }
}
