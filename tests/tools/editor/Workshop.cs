using Match3Base;
using Tools.Editor;

namespace Tools.Tests;

/// <summary>The stage editor without a window, in a designer's hands.</summary>
sealed class Workshop : IDisposable
{
    readonly DirectoryInfo data = Directory.CreateTempSubdirectory();

    /// <param name="open">The stage that was open last.</param>
    public Workshop(string open = "new")
    {
        World = new() { Data = data.FullName };
        Match3Services.Instance.RegisterService<IMatch3PiecesConfigProvider>(new Match3PiecesConfigProvider());
        Preferences.Set(StageSerializerManager.CurrentStage, open);
        Scenes.Load("StageEditorScene");
        Wait();
    }

    public World World { get; }
    public static TileEditorManager Editor => TileEditorManager.instance;
    public static StageSerializerManager Stages => StageSerializerManager.instance;
    public string Notes => Stages.Notes.Text.Value;

    public string FileOf(string stage) => Path.Combine(data.FullName, "Stages", stage + ".json");

    public void Wait(int frames = 4)
    {
        for (int i = 0; i < frames; i++) World.Frame(1 / 60f, []);
    }

    public GridTile this[int x, int y] => Editor.GetGridTile(x, y);

    public void Take<T>() where T : TileBrush => Scenes.Find<T>()!.SelectTile();
    public void Take(PiecesConfigEnum piece) => Scenes.All<PieceBrush>().Find(brush => brush.tile.Id == (int)piece)!.SelectTile();
    public void TakeEraser() => Editor.SetCurrentTileBrush(null);

    public TreasureTileButton TakeTreasure(int id)
    {
        var treasure = Scenes.All<TreasureTileButton>().Find(t => t.treasureConfig.id == id)!;
        treasure.Object.Get<Toggle>()!.IsOn = true;
        return treasure;
    }

    /// <summary>Presses on the first cell, goes over the others and lets go on the last.</summary>
    public void Pull(params (int X, int Y)[] way)
    {
        Editor.SetPainting(true);
        foreach (var (x, y) in way) this[x, y].Paint();
        this[way[^1].X, way[^1].Y].AddTreasureInStage();
        Editor.SetPainting(false);
    }

    public void Put(PiecesConfigEnum piece, params (int X, int Y)[] cells)
    {
        Take(piece);
        Pull(cells);
    }

    public void Dispose()
    {
        World.Quit();
        data.Delete(true);
    }
}
