using System.Numerics;

namespace Engine;

/// <summary>The part of the scene that a thing takes up: touches and rays end at it.</summary>
public sealed partial class BoxCollider : Component
{
    public Vector3 Centre { get; set; }
    public Vector3 Size { get; set; } = Vector3.One;

    /// <summary>Off: fingers reach through it to what lies behind, as they do through walls.</summary>
    public bool TakesTouches { get; set; } = true;

    protected internal override void OnEnabled() => World.Current.Colliders.Add(this);
    protected internal override void OnDisabled() => World.Current.Colliders.Remove(this);

    Bounds Box => new(Centre, Size / 2);

    /// <summary>The upright box of the world that holds it.</summary>
    public Bounds Bounds => Box.Placed(Object.Matrix);

    /// <summary>How far away a ray meets it, however it's turned.</summary>
    public float? Meet(in Ray ray)
    {
        if (!Matrix4x4.Invert(Object.Matrix, out var back)) return null;
        // Its way isn't one unit long in there, so distances stay those of the world.
        return new Ray(Vector3.Transform(ray.From, back), Vector3.TransformNormal(ray.Way, back)).Meet(Box);
    }

    /// <summary>The first that a ray meets in those layers, or in all.</summary>
    public static BoxCollider? Nearest(in Ray ray, out float distance, ICollection<string>? layers = null, float longest = 10000) =>
        Nearest(ray, out distance, layers, longest, touched: false);

    internal static BoxCollider? Nearest(in Ray ray, out float distance, ICollection<string>? layers, float longest, bool touched)
    {
        BoxCollider? nearest = null;
        distance = longest;
        foreach (var box in World.Current.Colliders)
        {
            if (touched && !box.TakesTouches || layers is not null && !layers.Contains(box.Object.Layer)) continue;
            if (box.Meet(ray) is not { } far || far >= distance) continue;
            (nearest, distance) = (box, far);
        }
        return nearest;
    }
}
