using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A finished sound: stereo, 48000 samples a second. A loop goes on at its start without a seam.</summary>
public sealed class Samples(int length, bool loops)
{
    public const int Rate = 48000;

    public float[] Left { get; private set; } = new float[length];
    public float[] Right { get; private set; } = new float[length];
    public bool Loops => loops;
    public int Length => Left.Length;

    /// <summary>Mixes a tone into one side. What rings past the end of a loop comes in again at its start.</summary>
    internal void Add(ReadOnlySpan<float> tone, float[] side, int at, double gain)
    {
        while (tone.Length > 0)
        {
            if (at >= side.Length) { if (!loops) return; at %= side.Length; }
            int part = Math.Min(tone.Length, side.Length - at);
            Add(tone[..part], side.AsSpan(at, part), (float)gain);
            tone = tone[part..];
            at += part;
        }
    }

    static void Add(ReadOnlySpan<float> from, Span<float> to, float gain)
    {
        var wideFrom = MemoryMarshal.Cast<float, Vector<float>>(from);
        var wideTo = MemoryMarshal.Cast<float, Vector<float>>(to);
        for (int i = 0; i < wideTo.Length; i++) wideTo[i] += wideFrom[i] * gain;
        for (int i = wideTo.Length * Vector<float>.Count; i < to.Length; i++) to[i] += from[i] * gain;
    }

    internal void Scale(double gain)
    {
        for (int i = 0; i < Length; i++) { Left[i] *= (float)gain; Right[i] *= (float)gain; }
    }

    internal void Trim(int length)
    {
        Left = Left[..length];
        Right = Right[..length];
    }

    /// <summary>Left and right in turn, in half the memory.</summary>
    internal short[] Interleave()
    {
        var both = new short[Length * 2];
        for (int i = 0; i < Length; i++) (both[2 * i], both[2 * i + 1]) = (Short(Left[i]), Short(Right[i]));
        return both;
    }

    static short Short(float sample) => (short)Math.Clamp(MathF.Round(sample * short.MaxValue), short.MinValue, short.MaxValue);
}
