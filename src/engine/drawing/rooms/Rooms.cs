namespace Engine;

/// <summary>All solid things of a world, and the light on them: it follows what comes, goes and moves.</summary>
sealed class Rooms(World world)
{
    /// <summary>A thing changes little beyond so many metres.</summary>
    const float Reach = 2;

    /// <summary>So far round the rooms their setting is lit with shadows.</summary>
    const float Surroundings = 9;

    const int FadeFrames = 4, Patience = 60;

    readonly List<MeshRenderer> things = [];
    readonly Dictionary<Action<Solid>, WeakReference<Model>> models = [];
    List<(ShownMesh Thing, byte[] Light)> fading = [];
    Bounds? changed;
    bool computing, settingWaits, isLoading;
    int fade, waited;

    public bool IsLit => !computing && !settingWaits && changed is null && fade == 0 && things.TrueForAll(static t => t.IsReady || t.Model is not { HasFailed: false });

    public Patterns Patterns { get; } = new(world);
    public Portraits Portraits { get; } = new(world);

    /// <summary>Those that are active.</summary>
    public List<Showcase> Showcases { get; } = [];

    public StagePace Pace => field ??= new(world.Graphics.HasCard);

    /// <summary>For things that haven't been lit yet: a bright day without shadows.</summary>
    public Texture PlainLight => field ??= Plain();

    Texture Plain()
    {
        var texture = world.Graphics.Texture(1, 1);
        texture.Write(0, 0, new([185, 175, 0, 255], 1, 1));
        return texture;
    }

    public Model ModelOf(Action<Solid> build, float texel, float fine)
    {
        if (models.TryGetValue(build, out var reference) && reference.TryGetTarget(out var model)) return model;
        models[build] = new(model = new(build, texel, fine));
        return model;
    }

    public void Add(MeshRenderer thing) => things.Add(thing);

    public void Remove(MeshRenderer thing)
    {
        things.Remove(thing);
        if (thing is { Shown: { } shown, IsSetting: false, IsLeaving: false }) Change(shown.LitAt);
    }

    internal void Change(Bounds where) => changed = changed?.With(where) ?? where;

    /// <summary>Once a frame, before anything is drawn.</summary>
    public void Step()
    {
        bool moves = false;
        foreach (var thing in things) moves |= thing.Appear() ? HasMoved(thing, thing.Shown!) : thing.Model is { HasFailed: false };
        // While something is on its way, new light would be old before it's there. But some things never rest.
        waited = moves ? waited + 1 : Patience;
        if (fade > 0) Fade();
        else if (waited >= Patience && !computing) Relight();
    }

    bool HasMoved(MeshRenderer thing, ShownMesh shown)
    {
        bool isNew = shown.LitMoves < 0;
        if (thing.IsLeaving || thing.IsBouncing && !isNew) return false;
        if (shown.LitMoves == thing.Object.Moves || thing.IsSetting && !isNew) return false;
        if (!isNew) Change(shown.LitAt);
        (shown.LitMoves, shown.LitAt) = (thing.Object.Moves, thing.Bounds);
        if (thing.IsSetting) settingWaits = true;
        else Change(thing.Bounds);
        return true;
    }

    /// <summary>First the rooms, then what lies round them.</summary>
    void Relight()
    {
        if (changed is null && !settingWaits) return;
        if (!world.Graphics.IsSeen)
        {
            (changed, settingWaits) = (null, false);
            return;
        }
        waited = 0;
        if (settingWaits) Tidy();
        var inside = things.FindAll(static t => t is { Shown: not null, IsSetting: false, IsLeaving: false });
        if (changed is { } where)
        {
            changed = null;
            var near = where.Grown(Reach);
            Compute(inside.FindAll(t => t.Shown!.Light is null || near.Meets(t.Bounds)), inside, Around(inside));
        }
        else
        {
            settingWaits = false;
            var setting = things.FindAll(t => t.IsSetting && t.Shown is { Light: null });
            Compute(setting, things.FindAll(t => t.Shown is not null), Outside(inside, setting));
        }
    }

    /// <summary>Where the setting of these rooms is lit with shadows.</summary>
    internal static Bounds Outside(List<MeshRenderer> inside, List<MeshRenderer> setting) => inside.Count > 0 ? Around(inside).Grown(Surroundings) : Around(setting);

    internal static Bounds Around(List<MeshRenderer> things)
    {
        if (things.Count == 0) return default;
        var bounds = things[0].Bounds;
        foreach (var thing in things) bounds = bounds.With(thing.Bounds);
        return bounds;
    }

    void Compute(List<MeshRenderer> receivers, List<MeshRenderer> casters, Bounds within)
    {
        if (receivers.Count == 0) return;
        var shown = receivers.ConvertAll(t => t.Shown!);
        var lit = receivers.ConvertAll(t => new Lit(t.Shown!.Mesh, t.LitPlace));
        var shades = casters.ConvertAll(t => (t.Shown!.Mesh, t.LitPlace));
        bool isSetting = receivers[0].IsSetting;
        isLoading |= isSetting;
        computing = true;
        Background.Run(() =>
        {
            Daylight.Shine(lit, shades, within);
            return lit.ConvertAll(l => l.ToBytes());
        }).Then(light =>
        {
            computing = false;
            fading = [.. shown.Zip(light)];
            fade = world.WaitsForLoads || isSetting ? 1 : FadeFrames;
        }, _ => computing = false);
    }

    void Fade()
    {
        foreach (var (thing, light) in fading) thing.Show(light, 1f / fade);
        if (--fade > 0) return;
        fading = [];
        if (!isLoading || changed is not null || things.Exists(t => t.Shown is { Light: null })) return;
        isLoading = false;
        Tidy();
    }

    /// <summary>Building a house leaves much behind that would otherwise be kept for long.</summary>
    internal static void Tidy() => GC.Collect(2, GCCollectionMode.Aggressive, blocking: true, compacting: true);
}
