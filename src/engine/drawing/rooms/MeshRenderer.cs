using System.Numerics;

namespace Engine;

/// <summary>Shows a solid in the scene, in the light of day.</summary>
public sealed class MeshRenderer : Renderer
{
    Texture? covering;
    Matrix4x4? rest;
    Showcase? showcase;

    static Rooms Rooms => World.Current.Picture.Rooms;

    /// <summary>What it shows.</summary>
    public Model? Model { get; init; }

    /// <summary>Covers its patterned surfaces in place of the pattern they were made with: another floor, another wallpaper.</summary>
    public Sprite? Pattern { get; set; }

    /// <summary>The pattern before, as long as it still shows beyond an edge.</summary>
    public FormerPattern? Former { get; set; }

    /// <summary>Multiplies its colours.</summary>
    public Colour Tint { get; set; } = Colour.White;

    /// <summary>Brightens it: .06 for something on trial.</summary>
    public float Highlight { get; set; }

    /// <summary>It never moves and is only seen from outside: a garden, hills. Its light is worked out once.</summary>
    public bool IsSetting { get; init; }

    /// <summary>It drops in or bounces: meanwhile its light and its shadow are those of the place where it was when this was last set.</summary>
    public bool IsBouncing
    {
        get => rest is not null;
        set
        {
            rest = value ? Object.Matrix : null;
            if (IsReady) Rooms.Light.Change();
        }
    }

    /// <summary>It flies off, and its shadow has gone ahead.</summary>
    public bool IsLeaving
    {
        get;
        set
        {
            field = value;
            if (IsReady) Rooms.Light.Change();
        }
    }

    /// <summary>Where light falls on it.</summary>
    Matrix4x4 LitPlace => rest ?? Object.Matrix;

    internal Standing Stands => new(Model!.Mesh!, LitPlace, IsSetting);

    /// <summary>Before some things come in place of others: with that, they have their shadows from the first moment.</summary>
    public static Promise Foresee(List<MeshRenderer> coming, List<MeshRenderer> going) => Rooms.Light.Foresee(coming, going);

    /// <summary>It can be seen: its model is built.</summary>
    public bool IsReady => Shown is not null;

    internal ShownMesh? Shown { get; private set; }

    public override Bounds Bounds => Model?.Mesh is { } mesh ? mesh.Bounds.Placed(Object.Matrix) : new(Object.Position, default);

    protected internal override void OnEnabled()
    {
        showcase = Object.GetInParents<Showcase>();
        if (showcase is null) Rooms.Light.Add(this);
        else showcase.Add(this);
    }

    protected internal override void OnDisabled()
    {
        if (showcase is null) Rooms.Light.Remove(this);
        else showcase.Remove(this);
    }

    /// <summary>Takes its model over as soon as that is built.</summary>
    internal bool Appear()
    {
        if (Shown is not null) return true;
        // Whoever shared it may have cleared it away since it was wanted.
        Model?.Prepare();
        if (Model?.Mesh is not { } mesh) return false;
        Shown = new(Model);
        if (mesh.Lights is [.., var last]) Shown.Show(last.Light, 1);
        else if (!IsSetting) Shown.Show(Daylight.Plain(mesh, LitPlace), 1);
        return true;
    }

    /// <summary>What covers these triangles. While another pattern is painted the last one stays.</summary>
    internal Texture? PatternOn(in MeshRun run)
    {
        if (run.Pattern is null) return null;
        var patterns = Rooms.Patterns;
        if (Pattern is null) return patterns.Find(Sprite.At(run.Pattern));
        return covering = patterns.Find(Pattern) ?? covering;
    }

    /// <summary>What still covers them beyond the edge.</summary>
    internal Texture? FormerOn(in MeshRun run) => run.Pattern is null || Former is not { } former ? null : Rooms.Patterns.Find(former.Pattern);

    protected internal override void OnDestroyed()
    {
        if (Model is null) return;
        Rooms.Models.Leave(Model, wasShown: IsReady);
        Shown?.Dispose();
        Shown = null;
    }

    // Its camera draws all solid things at once, behind what is flat.
    internal override void Draw(Brush brush) { }
}

/// <summary>It shows on that side of a place in the world to which the plane's normal points.</summary>
public readonly record struct FormerPattern(Sprite Pattern, Plane Edge);
