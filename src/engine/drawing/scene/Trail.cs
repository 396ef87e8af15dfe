using System.Numerics;

namespace Engine;

/// <summary>A band of light behind a thing that moves. It stays where the thing has been, and thins out.</summary>
public sealed class Trail : Renderer
{
    const int Most = 128;

    readonly record struct Trace(Vector2 At, float Born);

    readonly List<Trace> traces = [];
    readonly Knot[] knots = new Knot[Most + 1];
    float now;

    public float Life { get; set; } = .4f;
    public float Width { get; set; } = .3f;
    public Colour Tint { get; set; } = Colour.White;
    public float Light { get; set; } = 1;

    /// <summary>A new place is kept after so long a way.</summary>
    public float Step { get; set; } = .05f;

    public override Bounds Bounds
    {
        get
        {
            var bounds = new Bounds(Object.Position, new(Width / 2));
            foreach (var trace in traces) bounds = bounds.With(new(new(trace.At, Object.Position.Z), new(Width / 2)));
            return bounds;
        }
    }

    /// <summary>Forgets where it was: for a thing that is set down somewhere else.</summary>
    public void Clear() => traces.Clear();

    protected internal override void OnDisabled() => Clear();

    protected internal override void OnLateUpdate()
    {
        now += Time.Delta;
        while (traces.Count > 0 && (now - traces[0].Born > Life || traces.Count == Most)) traces.RemoveAt(0);
        var at = new Vector2(Object.Position.X, Object.Position.Y);
        if (traces.Count == 0 || Vector2.Distance(traces[^1].At, at) >= Step) traces.Add(new(at, now));
    }

    internal override void Draw(Brush brush)
    {
        if (traces.Count == 0) return;
        int count = 0;
        foreach (var trace in traces)
        {
            float left = Math.Clamp(1 - (now - trace.Born) / Life, 0, 1);
            knots[count++] = new(trace.At, Width * left, Tint.WithAlpha(Tint.A * left));
        }
        knots[count++] = new(new(Object.Position.X, Object.Position.Y), Width, Tint);
        brush.Strip(Matrix4x4.CreateTranslation(0, 0, Object.Position.Z), knots.AsSpan(0, count), Light);
    }
}
