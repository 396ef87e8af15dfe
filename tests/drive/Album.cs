namespace Drive;

/// <summary>Saves pictures meanwhile: a live film would otherwise stand still for each.</summary>
sealed class Album(string folder) : IDisposable
{
    readonly List<Task> saving = [];

    public void Add(string name, Pixels picture) => saving.Add(Task.Run(() => Png.Save(Path.Combine(folder, name + ".png"), picture)));

    public void Dispose() => Task.WaitAll([.. saving]);
}
