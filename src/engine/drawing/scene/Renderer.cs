namespace Engine;

/// <summary>Whether the masks over its place in the order count for a thing.</summary>
public enum Masking { None, Inside, Outside }

/// <summary>Something that cameras see. It is sorted by layer, then order, then depth: the nearer lies above.</summary>
public abstract class Renderer : Component
{
    internal int Layer { get; private set; }

    public string SortingLayer { get => SortingLayers.Name(Layer); set => Layer = SortingLayers.Find(value); }
    public int Order { get; set; }
    public Masking Masking { get; set; }

    /// <summary>What it covers in the world.</summary>
    public abstract Bounds Bounds { get; }

    internal abstract void Draw(Brush brush);
}
