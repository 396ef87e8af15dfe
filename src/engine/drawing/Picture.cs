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
    public void Measure()
    {
        foreach (var canvas in Canvases) canvas.Fit();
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
    }
}
