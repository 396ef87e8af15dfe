using System.Numerics;

namespace Engine;

/// <summary>The soft shine in the air round a lamp.</summary>
public sealed class LampGlow : Renderer
{
    public float Radius { get; set; } = 1;
    public Colour Colour { get; set; } = new(.4f, .34f, .22f);

    public override Bounds Bounds => new(Object.Position, new(Radius));

    // Drawn with the solid things that its camera sees.
    internal override void Draw(Brush brush) { }

    internal StageGlow Seen(Camera camera, in Matrix4x4 view)
    {
        var at = Vector4.Transform(Object.Position, view);
        float radius = Radius * 2 / camera.HeightAt(at.W);
        return new(new Vector2(at.X, at.Y) / at.W, new(radius / camera.Aspect, radius), new(Colour.R, Colour.G, Colour.B));
    }
}
