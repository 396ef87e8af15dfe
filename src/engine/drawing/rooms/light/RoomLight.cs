namespace Engine;

/// <summary>The light on all solid things of a world: whenever some have come, gone or moved it's worked out anew, and fades in.</summary>
sealed class RoomLight(World world, Models models)
{
    /// <summary>A house comes in a few steps, one frame after the other.</summary>
    const int Rest = 2;

    /// <summary>Some things never rest.</summary>
    const int Patience = 60;

    const int FadeFrames = 4;

    /// <summary>What was foreseen drops in, and its shadow gets darker on the way down.</summary>
    const int DropFrames = 8;

    readonly List<MeshRenderer> things = [];
    bool hasChanged, isComputing;
    Dawn? dawn;

    /// <summary>For so many frames nothing has moved, and new light has been due.</summary>
    int rested, waited;

    /// <summary>Most of the light on what stands there now has been worked out before.</summary>
    bool isForeseen;

    /// <summary>A house is coming with its setting, and nobody sees it yet.</summary>
    bool isLoading;

    /// <summary>All is built, and no new light is on its way.</summary>
    bool IsQuiet => dawn is null && !isComputing && things.TrueForAll(static t => t.IsReady || t.Model is null or { HasFailed: true });

    public bool IsLit => IsQuiet && !hasChanged;

    public void Add(MeshRenderer thing)
    {
        things.Add(thing);
        Change();
    }

    public void Remove(MeshRenderer thing)
    {
        things.Remove(thing);
        // Most things have stood there without it before, so that its shadow goes with it.
        isForeseen = true;
        Change();
    }

    public void Change() => hasChanged = true;

    /// <summary>Once a frame, before anything is drawn.</summary>
    public void Step()
    {
        Look();
        // Light that is known shows at once. Any other would be old before all had come to rest.
        if (hasChanged && isForeseen && IsQuiet) Relight();
        if (dawn is not null)
        {
            dawn.Step();
            if (dawn.IsOver) dawn = null;
        }
        else if (IsQuiet && (rested >= Rest || waited >= Patience))
        {
            if (hasChanged) Relight();
            else if (things.Count > 0) Settle();
        }
    }

    void Look()
    {
        bool moves = models.Building > 0;
        foreach (var thing in things)
            if (thing.Appear() && HasMoved(thing, thing.Shown!)) moves = hasChanged = true;
        rested = moves ? 0 : rested + 1;
        waited = hasChanged ? waited + 1 : 0;
    }

    /// <summary>What drops in or flies off has its new light already, and a setting never moves.</summary>
    static bool HasMoved(MeshRenderer thing, ShownMesh shown)
    {
        bool isNew = shown.Moves < 0;
        if (thing.IsLeaving || (thing.IsBouncing || thing.IsSetting) && !isNew || shown.Moves == thing.Object.Moves) return false;
        shown.Moves = thing.Object.Moves;
        return true;
    }

    /// <summary>What has stood in the same surroundings before is lit as it was then.</summary>
    void Relight()
    {
        hasChanged = false;
        if (!world.Graphics.IsSeen) return;
        var here = things.FindAll(static t => t is { IsReady: true, IsLeaving: false });
        var all = here.ConvertAll(static t => t.Stands);
        List<(ShownMesh Thing, byte[] Light)> known = [];
        List<(ShownMesh Thing, Standing Stands)> dark = [];
        foreach (var (shown, stands) in here.Select(static t => t.Shown!).Zip(all))
        {
            ulong among = stands.Among(all);
            if (shown.LitAmong == among) continue;
            shown.LitAmong = among;
            isLoading |= stands.IsSetting;
            if (stands.Mesh.LightAmong(among) is { } light) known.Add((shown, light));
            else dark.Add((shown, stands));
        }
        if (dark.Count > 0 && !isForeseen) Compute(dark, all, known);
        else
        {
            Show(known);
            // What nobody foresaw is found again when this has been shown.
            foreach (var (thing, _) in dark) thing.LitAmong = 0;
            (isForeseen, hasChanged) = (false, dark.Count > 0);
        }
    }

    void Compute(List<(ShownMesh Thing, Standing Stands)> dark, List<Standing> all, List<(ShownMesh Thing, byte[] Light)> known)
    {
        if (isLoading) Rooms.Tidy();
        isComputing = true;
        WorkOut(dark.ConvertAll(static d => d.Stands), all).Finally(() => isComputing = false).Then(lights =>
        {
            if (isLoading) Rooms.Tidy();
            Show([.. known, .. dark.Zip(lights, static (d, light) => (d.Thing, light))]);
        }, e => Log.Error("The light of a room can't be worked out", things.Count, e));
    }

    void Show(List<(ShownMesh, byte[])> lights)
    {
        if (lights.Count > 0) dawn = new(lights, world.WaitsForLoads || isLoading ? 1 : isForeseen ? DropFrames : FadeFrames);
    }

    /// <summary>All that was on its way is there: what comes from now on is seen coming.</summary>
    void Settle()
    {
        isLoading = false;
        models.Forget();
    }

    /// <summary>Works out the light as it will be when some things come in place of others, so that they bring their shadows along.</summary>
    public Promise Foresee(List<MeshRenderer> coming, List<MeshRenderer> going)
    {
        if (!world.Graphics.IsSeen) return Promise.Resolved();
        var all = things.FindAll(t => t is { IsReady: true, IsLeaving: false } && !going.Contains(t)).ConvertAll(static t => t.Stands);
        all.AddRange(coming.FindAll(static t => t.Model is { IsReady: true }).ConvertAll(static t => t.Stands));
        var done = new Promise();
        WorkOut(all.FindAll(s => s.Mesh.LightAmong(s.Among(all)) is null), all).Then(_ => isForeseen = true).Finally(done.Resolve);
        return done;
    }

    static Promise<List<byte[]>> WorkOut(List<Standing> dark, List<Standing> all) => Background.Run(() => Daylight.On(dark, all)).Then(lights =>
    {
        foreach (var (stands, light) in dark.Zip(lights)) stands.Mesh.Remember(stands.Among(all), light);
    });
}
