using System.Numerics;

namespace Engine;

/// <summary>All solid things of a world, and the light on them: it follows what comes, goes and moves.</summary>
sealed class Rooms(World world)
{
    /// <summary>A thing changes little beyond so many metres.</summary>
    const float Reach = 2;

    /// <summary>So far round the rooms their setting is lit with shadows.</summary>
    const float Surroundings = 9;

    const int InsideMap = 1024, SettingMap = 2048, FadeFrames = 4;

    readonly List<MeshRenderer> things = [];
    readonly Dictionary<Action<Solid>, WeakReference<Model>> models = [];
    List<(ShownMesh Thing, byte[] Light)> fading = [];
    Bounds? changed;
    bool computing;
    int fade;

    public Patterns Patterns { get; } = new(world);

    /// <summary>For things that haven't been lit yet: a bright day without shadows.</summary>
    public Texture PlainLight => field ??= Plain();

    Texture Plain()
    {
        var texture = world.Graphics.Texture(1, 1);
        texture.Write(0, 0, new([185, 175, 0, 255], 1, 1), 0, 1);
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
        if (thing.Shown is { } shown && !thing.IsSetting) Change(shown.LitAt);
    }

    void Change(Bounds where) => changed = changed?.With(where) ?? where;

    /// <summary>Once a frame, before anything is drawn.</summary>
    public void Step()
    {
        bool moves = false;
        foreach (var thing in things)
        {
            if (!thing.Appear()) continue;
            var shown = thing.Shown!;
            if (shown.LitMoves == thing.Object.Moves || thing.IsSetting && shown.LitMoves >= 0) continue;
            if (shown.LitMoves >= 0) Change(shown.LitAt);
            (shown.LitMoves, shown.LitAt) = (thing.Object.Moves, thing.Bounds);
            if (!thing.IsSetting) Change(thing.Bounds);
            moves = true;
        }
        if (fade > 0) Fade();
        // While something is on its way, new light would be old before it's there.
        else if (!moves && !computing && things.Count > 0) Relight();
    }

    void Relight()
    {
        var inside = things.FindAll(t => t.Shown is not null && !t.IsSetting);
        if (changed is { } where)
        {
            changed = null;
            var near = where.Grown(Reach);
            var receivers = inside.FindAll(t => t.Shown!.Light is null || near.Meets(t.Bounds));
            if (receivers.Count > 0) Compute(receivers, inside, Around(inside), InsideMap);
        }
        else if (things.FindAll(t => t.IsSetting && t.Shown is { Light: null }) is { Count: > 0 } setting)
            Compute(setting, things.FindAll(t => t.Shown is not null), Around(inside.Count > 0 ? inside : setting).Grown(inside.Count > 0 ? Surroundings : 0), SettingMap);
    }

    static Bounds Around(List<MeshRenderer> things)
    {
        var bounds = things[0].Bounds;
        foreach (var thing in things) bounds = bounds.With(thing.Bounds);
        return bounds;
    }

    void Compute(List<MeshRenderer> receivers, List<MeshRenderer> casters, Bounds within, int mapSize)
    {
        var shown = receivers.ConvertAll(t => t.Shown!);
        var lit = receivers.ConvertAll(t => new Lit(t.Shown!.Mesh, t.Object.Matrix));
        var shades = casters.ConvertAll(t => (t.Shown!.Mesh, t.Object.Matrix));
        bool isSetting = receivers[0].IsSetting;
        computing = true;
        Background.Run(() =>
        {
            Daylight.Shine(lit, shades, within, mapSize);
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
        if (--fade == 0) fading = [];
    }
}
