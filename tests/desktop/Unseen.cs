namespace Desktop.Tests;

/// <summary>A test that draws. Where a machine has no OpenGL it's skipped, except where it must run.</summary>
sealed class DrawnFactAttribute : FactAttribute
{
    static readonly Lazy<string?> reason = new(() =>
    {
        if (Environment.GetEnvironmentVariable("PRICKLEPEAR_MUST_DRAW") is not null) return null;
        try { new Unseen(64, 64).Dispose(); }
        catch (NoStartException e) { return e.Message; }
        return null;
    });

    public DrawnFactAttribute() => Skip = reason.Value;
}

/// <summary>A machine that draws without a display, in time steps of a sixtieth.</summary>
sealed class Unseen : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("drawn").FullName;

    public Unseen(int width, int height) => Machine = new("Test", folder, (width, height));

    public Machine Machine { get; }

    public Pixels Draw(int frames = 3)
    {
        for (int i = 0; i < frames; i++) Machine.Frame(1 / 60f, []);
        return Machine.Picture;
    }

    public void Dispose()
    {
        Machine.Dispose();
        Directory.Delete(folder, true);
    }
}
