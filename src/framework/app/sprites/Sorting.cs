namespace ZKQuorl;

/// <summary>Puts whatever its object shows into a layer.</summary>
public sealed class ForceSortingLayer : Component
{
    public string SortingLayerName { get; init; } = "Default";
    public int SortingOrder { get; init; }

    protected override void OnCreated() => Force();
    protected override void OnStarted() => Force();

    void Force()
    {
        if (Object.Get<Renderer>() is { } renderer) (renderer.SortingLayer, renderer.Order) = (SortingLayerName, SortingOrder);
    }
}

/// <summary>Keeps its sprite just behind its parent's.</summary>
public sealed class ForceSpriteBehindFather : Component
{
    SpriteRenderer? own, fatherRenderer;

    public string SortingLayerName { get; set; } = "Default";
    public int SortingOrder { get; set; }
    public bool forceBehindFather { get; init; }

    protected override void OnEnabled() => Setup();

    public void Setup()
    {
        (own, fatherRenderer) = (Object.Get<SpriteRenderer>(), Object.Parent?.Get<SpriteRenderer>());
        Apply();
    }

    protected override void OnUpdate()
    {
        if (forceBehindFather && fatherRenderer.Exists()) (SortingLayerName, SortingOrder) = (fatherRenderer.SortingLayer, fatherRenderer.Order - 1);
        Apply();
    }

    void Apply()
    {
        if (own is not null) (own.SortingLayer, own.Order) = (SortingLayerName, SortingOrder);
    }
}

/// <summary>How high above the ground a thing is meant to be, for those who sort by height.</summary>
public sealed class ForceHeightSimulation : Component
{
    public float height { get; init; }
}
