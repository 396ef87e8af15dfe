namespace Engine;

/// <summary>Puts a frame's picture together: the scene as its cameras see it, then the canvases.</summary>
sealed class Picture(World world)
{
    static readonly Comparison<Canvas> byOrder = static (a, b) => a.Order != b.Order ? a.Order.CompareTo(b.Order) : a.Object.Id.CompareTo(b.Object.Id);

    /// <summary>Those that are active, in any order.</summary>
    public List<Canvas> Canvases { get; } = [];

    public Atlas Atlas { get; } = new(world.Graphics, world.Painter);
    public Brush Brush => brush ??= new(world.Graphics, Atlas);
    Brush? brush;

    /// <summary>What shows where nothing is drawn.</summary>
    public Colour Background { get; set; } = "#2a1e5c";

    /// <summary>Gives canvases the window's present size, before anything asks for it.</summary>
    public void Begin()
    {
        drawn = false;
        Measure();
    }

    void Measure()
    {
        foreach (var canvas in Canvases) canvas.Fit();
    }

    /// <summary>From now until the next frame begins, the picture is finished.</summary>
    bool drawn;
    readonly List<string> wanted = [];

    public void Save(string path)
    {
        if (drawn) Keep(path);
        else wanted.Add(path);
    }

    void Keep(string path)
    {
        try { Png.Save(path, world.Graphics.Read()); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Error($"The picture can't be saved as {path}", null, e); }
    }

    public void Draw()
    {
        Measure();
        Atlas.Step();
        Brush.Begin();
        Brush.Look(System.Numerics.Matrix4x4.Identity, world.Platform.Width, world.Platform.Height);
        Brush.Clear(Background);
        Canvases.Sort(byOrder);
        foreach (var canvas in Canvases) canvas.Draw(Brush);
        Brush.End();
        drawn = true;
        foreach (string path in wanted) Keep(path);
        wanted.Clear();
    }
}
