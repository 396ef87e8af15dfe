namespace Engine;

/// <summary>Turns everything down just before it would be too loud, and slowly up again. It hands on each block one later.</summary>
sealed class SoftLimit(int size)
{
    const float Ceiling = .88f, Recovery = .02f;

    readonly float[] waiting = new float[size];
    float level = 1, allowed = 1;

    public void Pass(Span<float> block)
    {
        float highest = 0;
        foreach (float sample in block) highest = Math.Max(highest, Math.Abs(sample));
        float next = highest > Ceiling ? Ceiling / highest : 1;
        // Both ends of the way are low enough for the block that is handed on, so all of it is.
        float goal = Math.Min(Math.Min(allowed, next), level + (1 - level) * Recovery), step = (goal - level) / size;
        for (int i = 0; i < size; i++)
        {
            float sample = block[i];
            block[i] = waiting[i] * (level += step);
            waiting[i] = sample;
        }
        (level, allowed) = (goal, next);
    }
}
