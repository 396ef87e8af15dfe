namespace Engine;

/// <summary>All solid things of a world, and the light on them: it follows what comes, goes and moves.</summary>
sealed class Rooms(World world)
{
    const int FadeFrames = 4, Patience = 60;

    /// <summary>What was foreseen drops in, and its shadow gets darker on the way down.</summary>
    const int DropFrames = 8;

    /// <summary>A house comes in a few steps, one frame after the other.</summary>
    const int Rest = 2;

    readonly List<MeshRenderer> things = [];
    readonly Dictionary<object, WeakReference<Model>> models = [];

    /// <summary>What was shown last stays until other things stand in the light: the same house is often shown again, and then all of it is there.</summary>
    readonly List<Model> left = [], unseen = [];

    List<(ShownMesh Thing, byte[] Light)> fading = [];
    bool hasChanged, computing, isLoading;

    /// <summary>Most of the light on what stands there now has been worked out before: that shows at once.</summary>
    bool isForeseen;
    int fade, fadeFrames, rested, waited;

    public bool IsLit => !computing && !hasChanged && fade == 0 && things.TrueForAll(static t => t.IsReady || t.Model is not { HasFailed: false });

    /// <summary>So many models are being built: what they belong to is still to come.</summary>
    public int Building { get; set; }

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

    public Model ModelOf(object key, Action<Solid> build, float texel, float fine)
    {
        if (models.TryGetValue(key, out var reference) && reference.TryGetTarget(out var model)) return model;
        models[key] = new(model = new(build, texel, fine));
        return model;
    }

    public void Add(MeshRenderer thing)
    {
        things.Add(thing);
        Change();
    }

    public void Remove(MeshRenderer thing)
    {
        things.Remove(thing);
        isForeseen = true;
        Change();
    }

    internal void Change() => hasChanged = true;

    /// <summary>Nobody shows it any longer.</summary>
    internal void Leave(Model model, bool isShown) => (isShown ? left : unseen).Add(model);

    /// <summary>All that was on its way is there: what comes from now on is seen coming, and nobody shows what was left.</summary>
    void Settle()
    {
        isLoading = false;
        if (left.Count == 0) return;
        foreach (var model in left) model.Leave();
        left.Clear();
        unseen.Clear();
        foreach (var (key, model) in models)
            if (!model.TryGetTarget(out _)) models.Remove(key);
    }

    /// <summary>Works out the light as it will be when some things come in place of others, so that they bring their shadows along.</summary>
    public Promise Foresee(List<MeshRenderer> coming, List<MeshRenderer> going)
    {
        if (!world.Graphics.IsSeen) return Promise.Resolved();
        var all = things.FindAll(t => t is { IsReady: true, IsLeaving: false } && !going.Contains(t)).ConvertAll(static t => t.Stands);
        all.AddRange(coming.FindAll(static t => t.Model is { IsReady: true }).ConvertAll(static t => t.Stands));
        var dark = all.ConvertAll(s => (Stands: s, Among: s.Among(all))).FindAll(static d => !d.Stands.Mesh.Lights.Exists(l => l.Among == d.Among));
        var done = new Promise();
        Background.Run(() => Daylight.On(dark.ConvertAll(static d => d.Stands), all)).Then(lights =>
        {
            foreach (var ((stands, among), light) in dark.Zip(lights)) stands.Mesh.Remember(among, light);
            isForeseen = true;
        }).Finally(done.Resolve);
        return done;
    }

    /// <summary>Once a frame, before anything is drawn.</summary>
    public void Step()
    {
        bool moves = Building > 0, isWhole = true;
        foreach (var thing in things)
            if (thing.Appear()) moves |= HasMoved(thing, thing.Shown!);
            else isWhole &= thing.Model is not { HasFailed: false };
        rested = moves ? 0 : rested + 1;
        waited = hasChanged ? waited + 1 : 0;
        if (isForeseen && hasChanged && isWhole && !computing && fade == 0) Relight();
        if (fade > 0) Fade();
        // While something is on its way, new light would be old before it's there. But some things never rest.
        else if (!isWhole || computing || rested < Rest && waited < Patience) return;
        else if (hasChanged) Relight();
        else if (things.Count > 0) Settle();
    }

    bool HasMoved(MeshRenderer thing, ShownMesh shown)
    {
        bool isNew = shown.Moves < 0;
        if (thing.IsLeaving || (thing.IsBouncing || thing.IsSetting) && !isNew || shown.Moves == thing.Object.Moves) return false;
        shown.Moves = thing.Object.Moves;
        return hasChanged = true;
    }

    /// <summary>What has been lit in the same surroundings before is lit so again.</summary>
    void Relight()
    {
        hasChanged = false;
        if (!world.Graphics.IsSeen) return;
        var here = things.FindAll(static t => t is { IsReady: true, IsLeaving: false });
        var all = here.ConvertAll(static t => t.Stands);
        List<(ShownMesh Thing, byte[] Light)> found = [];
        List<(ShownMesh Thing, Standing Stands, ulong Among)> dark = [];
        for (int i = 0; i < all.Count; i++)
        {
            var (shown, among) = (here[i].Shown!, all[i].Among(all));
            if (shown.LitAmong == among) continue;
            shown.LitAmong = among;
            isLoading |= all[i].IsSetting;
            if (shown.Mesh.Lights.Find(l => l.Among == among).Light is { } light) found.Add((shown, light));
            else dark.Add((shown, all[i], among));
        }
        if (isForeseen)
        {
            Show(found);
            // What nobody foresaw is found again when this has been shown.
            foreach (var (thing, _, _) in dark) thing.LitAmong = 0;
            (isForeseen, hasChanged) = (false, dark.Count > 0);
        }
        else if (dark.Count == 0) Show(found);
        else Compute(dark, all, found);
    }

    void Compute(List<(ShownMesh Thing, Standing Stands, ulong Among)> dark, List<Standing> all, List<(ShownMesh Thing, byte[] Light)> found)
    {
        if (isLoading) Tidy();
        computing = true;
        Background.Run(() => Daylight.On(dark.ConvertAll(static d => d.Stands), all)).Then(lights =>
        {
            computing = false;
            if (isLoading) Tidy();
            foreach (var ((thing, _, among), light) in dark.Zip(lights))
            {
                thing.Mesh.Remember(among, light);
                found.Add((thing, light));
            }
            Show(found);
        }, e =>
        {
            computing = false;
            Log.Error("The light of a room can't be worked out", things.Count, e);
        });
    }

    void Show(List<(ShownMesh, byte[])> light)
    {
        fading = light;
        fade = fadeFrames = light.Count == 0 ? 0 : world.WaitsForLoads || isLoading ? 1 : isForeseen ? DropFrames : FadeFrames;
    }

    void Fade()
    {
        float part = 1 - (fade - 1f) / fadeFrames;
        foreach (var (thing, light) in fading) thing.Show(light, part);
        if (--fade > 0) return;
        fading = [];
    }

    /// <summary>Building a house leaves much behind that would otherwise be kept for long.</summary>
    internal static void Tidy() => GC.Collect(2, GCCollectionMode.Aggressive, blocking: true, compacting: true);
}
