namespace Engine;

public sealed partial class World
{
    Drawings? drawings;

    public IPlatform Platform { get; }
    public IGraphics Graphics { get; }
    public IPainter Painter { get; }

    /// <summary>Every frame waits for what was begun to be loaded before it, so that the same steps give the same pictures.</summary>
    public bool WaitsForLoads { get => Picture.Atlas.Waits; set => Picture.Atlas.Waits = value; }

    /// <summary>Nothing moves but what never ends, and nothing is being loaded.</summary>
    public bool IsIdle => !Tweens.Any && Scenes.IsIdle && Works.IsIdle && Picture.Atlas.IsIdle && Picture.IsSharp;

    /// <summary>All solid things that can be seen are built and lit.</summary>
    public bool IsLit => Picture.IsLit;

    /// <summary>All solid things that can be seen are built, lit and drawn as well as they get.</summary>
    public bool IsSharp => Picture.IsSharp;

    /// <summary>There has been something to see.</summary>
    public bool HasPicture => Picture.HasBegun;

    /// <summary>What the player did since the last frame.</summary>
    internal IReadOnlyList<InputEvent> Events { get; private set; } = [];

    internal Drawings Drawings => drawings ??= new(Content);
    internal Picture Picture { get; }
    internal Insets? FakeInsets { get; set; }

    /// <summary>All that touches and rays can meet.</summary>
    internal List<BoxCollider> Colliders { get; } = [];
}
