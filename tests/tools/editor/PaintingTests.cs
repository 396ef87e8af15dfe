using System.Numerics;
using Match3Base;
using Tools.Editor;
using static Match3Base.PiecesConfigEnum;

namespace Tools.Tests;

public sealed class PaintingTests : IDisposable
{
    readonly Workshop workshop = new();

    static TileEditorManager Editor => Workshop.Editor;

    public void Dispose() => workshop.Dispose();

    string Marks(int x, int y)
    {
        var tile = workshop[x, y];
        return string.Join(' ', new[]
        {
            (tile.isSpawner, "spawner"), (tile.isNoDrinkSpawner, "no-drinks"), (tile.isVanish, "exit"), (tile.isEmpty, "empty"), (tile.isPreIdleSpawner, "bubbles"), (tile.isPreIdleVanish, "escape"),
            (tile.isPreIdleMoving, $"belt-{tile.preIdleDirection}"), (tile.isGravityChanged, $"falls-{tile.gravityDirection}"), (tile.IsPregameBoosterPosition, "gift"),
            (tile.isSpotlightVisual != 0, $"lit-{tile.isSpotlightVisual}"), (tile.isSpotlightInput != 0, $"touch-{tile.isSpotlightInput}"),
        }.Where(static mark => mark.Item1).Select(static mark => mark.Item2));
    }

    [Fact]
    public void EachMarkHasABrushAndASecondPressTakesItBack()
    {
        Editor.SelectGravityDirection(Direction.Right);
        Editor.IncSpotlightStep();
        (Action Take, string Mark)[] brushes =
        [
            (Editor.ToggleSpawning, "spawner"), (Editor.ToggleNoDrinkSpawning, "spawner no-drinks"), (Editor.ToggleVanish, "exit"), (Editor.ToggleForceEmpty, "empty"),
            (Editor.ToggleBubbleSpawning, "bubbles"), (Editor.ToggleBubbleVanish, "escape"), (Editor.TogglePreIdleMovement, "belt-Left"), (Editor.ToggleGravityDirection, "falls-Right"),
            (Editor.TogglePregameBoosterPosition, "gift"), (Editor.ToggleSpotlightVisual, "lit-2"), (Editor.ToggleSpotlightInput, "touch-2"),
        ];
        foreach (var (take, mark) in brushes)
        {
            take();
            workshop.Pull((3, 4));
            Assert.Equal(mark, Marks(3, 4));
            workshop.Pull((3, 4));
            Assert.Equal("", Marks(3, 4));
        }
        Assert.Equal(Direction.Down, workshop[3, 4].gravityDirection);
        Assert.Single(Scenes.All<TileBrush>(), static brush => !brush.Get<Button>()!.Interactable);
    }

    [Fact]
    public void AFastHandPaintsAllOnItsWayButNothingWhileItIsBesideTheBoard()
    {
        Layout.Now();
        Vector2 At(int x, int y) => workshop[x, y].Object.GetInParents<Canvas>()!.ToScreen(workshop[x, y].Object.Position);
        void Do(InputKind kind, Vector2 at) => workshop.World.Frame(1 / 60f, [new(kind, at)]);
        int Painted(PiecesConfigEnum piece) => Editor.grid.tiles.Count(tile => tile.objects[Match3Constants.MATCHABLE_LAYER]?.pieceConfig.Id == (int)piece);

        workshop.Take(PIECE_A);
        Do(InputKind.Down, At(2, 4));
        Do(InputKind.Move, At(8, 4));
        Do(InputKind.Up, At(8, 4));
        workshop.Take(PIECE_B);
        Do(InputKind.Down, At(1, 1));
        Do(InputKind.Move, At(0, 1) with { X = 0 });
        workshop.Wait();
        Do(InputKind.Move, At(9, 8));
        Do(InputKind.Up, At(9, 8));
        Assert.Equal((7, 2), (Painted(PIECE_A), Painted(PIECE_B)));
    }

    [Fact]
    public void ASpawnerChangesItsKindBeforeItGoes()
    {
        workshop.Take<NoDrinkSpawnerBrush>();
        workshop.Pull((0, 0));
        workshop.Take<SpawnerBrush>();
        workshop.Pull((0, 0));
        Assert.Equal("spawner", Marks(0, 0));
        workshop.Take<NoDrinkSpawnerBrush>();
        workshop.Pull((0, 0));
        Assert.Equal("spawner no-drinks", Marks(0, 0));
    }

    [Fact]
    public void TheEraserTakesWhatCanBeSeenFromTheTop()
    {
        workshop.Put(PIECE_A, (1, 1));
        workshop.Put(OBST_HOLDING, (1, 1));
        workshop.Put(GOAL_LAYER_1, (1, 1));
        string Pieces() => string.Join(' ', workshop[1, 1].objects.Select(static o => o?.pieceConfig.Name ?? "-"));

        workshop.TakeEraser();
        Editor.ToggleLayerVisibility(Match3Constants.CHAIN_LAYER);
        workshop.Pull((1, 1));
        Assert.Equal("chain - cloth -", Pieces());
        Editor.ToggleLayerVisibility(Match3Constants.CHAIN_LAYER);
        Editor.FocusOnLayer(Match3Constants.GRASS_LAYER);
        workshop.Pull((1, 1));
        Assert.Equal("chain - cloth -", Pieces());
        Editor.UnfocusAll();
        workshop.Pull((1, 1));
        Assert.True(workshop[1, 1].manuallyPlaced);
        workshop.Pull((1, 1));
        Assert.False(workshop[1, 1].manuallyPlaced);
        Assert.Equal("- - - -", Pieces());
    }

    [Fact]
    public void PiecesAtRandomLeaveThoseThatWerePlacedAndDoNotMatch()
    {
        workshop.Put(WALL, (2, 2));
        Editor.grid.ShuffleGrid();
        var pieces = Editor.grid.tiles.Select(static tile => tile.objects[Match3Constants.MATCHABLE_LAYER]!.pieceConfig).ToList();
        Assert.Single(pieces, static piece => piece.Id == (int)WALL);
        Assert.All(pieces, static piece => Assert.True(piece.Id == (int)WALL || piece.DefaultProbability > 0));
        Assert.Empty(Editor.grid.FindMatches());
    }

    /// <summary>A, B and C are cells in a row; D and E are already joined.</summary>
    [Theory]
    [InlineData("A", "DE")]
    [InlineData("ABC", "DE AC")]
    [InlineData("ABA", "DE")]
    [InlineData("D", "")]
    [InlineData("AD", "")]
    public void ATeleportLeadsFromWhereItWasPulledToWhereItWasLetGo(string way, string teleports)
    {
        const string Cells = "ABCDE";
        var white = workshop[0, 0].TileColor;
        workshop.Take<TeleportBrush>();
        workshop.Pull((3, 0), (4, 0));
        workshop.Pull([.. way.Select(static cell => (Cells.IndexOf(cell), 0))]);
        Assert.Equal(teleports, string.Join(' ', Editor.TeleportTiles.Select(static pair => $"{Cells[pair.Key.gridPosition.x]}{Cells[pair.Value.gridPosition.x]}")));
        Assert.Equal(teleports.Count(char.IsLetter), Editor.grid.tiles.Count(tile => tile.TileColor != white));
    }

    [Fact]
    public void TreasuresLieWhereTheyFitAndGoAsAWhole()
    {
        var clock = workshop.TakeTreasure(2);
        workshop.Pull((9, 6));
        workshop.Pull((8, 5), (8, 6));
        workshop.Pull((10, 0));
        var treasure = Assert.Single(Editor.treasuresList);
        Assert.Equal(new GridPositionF(9, 6), treasure.Positions[0]);
        Assert.Equal(new GridPositionF(9.5f, 7), treasure.Center);

        clock.RotateSprite();
        workshop.Pull((0, 0));
        Assert.Equal(new GridPositionF(3, 2), Editor.treasuresList[1].Dimension);
        Assert.Equal(270, Editor.treasuresList[1].Rotation);

        workshop.TakeEraser();
        workshop.Pull((2, 1));
        Assert.Same(treasure, Assert.Single(Editor.treasuresList));
        Assert.Null(workshop[0, 0].treasureTile is { } left && left.Exists() ? left : null);
    }
}
