namespace ZKQuorl;

/// <summary>Knows the box that a thing fills in the world.</summary>
public interface IBoundsGenerator
{
    Bounds GetBoundBox();
}

/// <summary>The box of what its object shows.</summary>
public sealed class BoundsGeneratorFromSprite : Component, IBoundsGenerator
{
    public required Renderer spriteRenderer { get; init; }

    public Bounds GetBoundBox()
    {
        ZKDebug.Log(spriteRenderer.Bounds);
        return spriteRenderer.Bounds;
    }
}

/// <summary>Keeps the middle of what its object shows at the place of its parent.</summary>
public sealed class CentralizeTextureMesh : Component
{
    Renderer? meshRenderer;

    protected override void OnStarted()
    {
        meshRenderer = Object.Get<Renderer>();
        Centre();
    }

    protected override void OnUpdate() => Centre();

    void Centre()
    {
        if (meshRenderer is null) return;
        var (half, scale) = (meshRenderer.Bounds.Extents, Object.Scale);
        Object.LocalPosition = new(-half.X / scale.X, half.Y / scale.Y, 0);
    }
}

/// <summary>Lays out all that hangs in its object as soon as it starts.</summary>
public sealed class ForceRebuildUILayout : Component
{
    protected override void OnStarted() => ForceRebuildLayout();

    public void ForceRebuildLayout()
    {
        foreach (var layout in Object.AllInChildren<Layout>(false)) layout.Changed();
        Layout.Now();
    }
}
