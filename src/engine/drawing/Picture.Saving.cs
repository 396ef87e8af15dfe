namespace Engine;

sealed partial class Picture
{
    readonly List<string> wanted = [];

    /// <summary>Until the next frame begins, the picture is finished.</summary>
    bool drawn;

    public void Save(string path)
    {
        if (drawn) Keep(path);
        else wanted.Add(path);
    }

    void Finish()
    {
        drawn = true;
        foreach (string path in wanted) Keep(path);
        wanted.Clear();
    }

    void Keep(string path)
    {
        try { Png.Save(path, world.Graphics.Read()); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Error($"The picture can't be saved as {path}", null, e); }
    }
}
