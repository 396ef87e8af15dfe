namespace ZKQuorl;

/// <summary>Keeps the upper left corner of what its object shows at the place of its parent.</summary>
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
        foreach (var layout in Object.AllInChildren<Layout>()) layout.Changed();
        Layout.Now();
    }
}
