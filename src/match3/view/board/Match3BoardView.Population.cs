/*
 * Fills the view from the loaded stage. PopulateBoard makes the pools, then goes through the
 * cells, laying ground, special tiles and pieces, and counts the pieces that will turn into
 * others. After a frame it adds the edge, the camera, prewarmed replacements, treasures and wind.
 * The dictionaries filled on the way later answer questions about the tile of a position.
 */
using System.Collections;
using System.Numerics;
using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>Builds what is seen of a board before its first move.</summary>
public sealed partial class Match3BoardView
{
    /// <summary>
    /// Only cells with a dropping tile, a conveyor or a portal are in here, one behaviour each: Add
    /// throws on a second.
    /// </summary>
    readonly Dictionary<GridPosition, VisualTileBehaviour> visualTileBehaviours = [];
    /// <summary>
    /// The ground of each cell that isn't a wall.
    /// </summary>
    readonly Dictionary<GridPosition, SceneObject> visualTileObject = [];
    /// <summary>
    /// LookOf reads it for each piece made, so it must be set before the first cell is populated.
    /// </summary>
    bool isWinter;

    /// <summary>The ground of a cell, light and dark by turns.</summary>
    public required Template gridTile1 { get; init; }
    public required Template gridTile2 { get; init; }

    public required Template droppingTile { get; init; }

    /// <summary>Thorns hang where no bubble may get to.</summary>
    public required Template thorns { get; init; }

    public required Template conveyorTile { get; init; }
    public required Template teleportInTile { get; init; }
    public required Template teleportOutTile { get; init; }

    /// <summary>The wind is seen where pieces fall in another way than down.</summary>
    public DirectionalGravityVisualFX? GravityVisualFx { get; init; }

    public required Template ice { get; init; }

    IStageConfig Stage => match3BoardController.GetLoadedStageConfig();

    /// <summary>Every kind of piece is used again, from board to board.</summary>
    internal static void KeepPools(PieceConfig pieces)
    {
        const int FewOfEach = 2;
        // Kinds may share a prefab or have none: OfType drops the missing ones and Distinct keeps
        // one pool for each look.
        var looks = pieces.entries.Select(static kind => kind.Prefab).OfType<Template>().Distinct();
        ZKInstanceManager.Instance.InitPools(new() { entries = [.. looks.Select(static look => new ZKInstanceManagerConfigEntry(look, FewOfEach, 0))] });
    }

    IEnumerator PopulateBoard()
    {
        KeepPools(pieceConfig);
        isWinter = Stage.GetTags().Any(static tag => tag.Name == "winter");
        // From the id of a kind that turns into another to how many of it lie on the board.
        var replaceable = new Dictionary<int, int>();
        visualBoardGrid = new VisualTile[BOARD_WIDTH, BOARD_HEIGHT];
        for (int y = 0; y < BOARD_HEIGHT; y++)
            for (int x = 0; x < BOARD_WIDTH; x++)
            {
                // InstantiatePiece needs this tile, so it is made just before. Cells further on
                // are still null during the loop, and code called from here mustn't look at them.
                visualBoardGrid[x, y] = new();
                Populate(match3BoardController.GetTileAtPosition(x, y), replaceable);
            }
        yield return null;
        // Measures the board as well, so it stays ahead of FitCamera.
        DrawEdge();
        FitCamera();
        PrewarmPieces(replaceable);
        InstantiateTreasures();
        ShowGravity();
    }

    void Populate(Tile tile, Dictionary<int, int> replaceable)
    {
        if (!match3BoardController.IsWall(tile.X, tile.Y)) InstantiateBoardTile(tile);
        for (int layer = 0; layer < NUMBER_OF_LAYERS; layer++)
        {
            int id = tile.Layers[layer];
            // Nothing is made for a wall, nor for an empty layer, except the matchable one, where
            // the Empty id makes a placeholder. A wholly empty cell thus gets one object, not one
            // for each layer.
            if (id == Empty && layer != MATCHABLE_LAYER || id == (int)PiecesConfigEnum.WALL) continue;
            // Three pieces of one kind on the board end as a count of 3, which PrewarmPieces uses
            // as the size of the pool.
            if (pieceConfig.Find(id) is { ReplaceOnDestroy: not PiecesConfigEnum.EMPTY_TILE }) replaceable[id] = replaceable.GetValueOrDefault(id) + 1;
            InstantiatePiece(tile.X, tile.Y, id, layer);
        }
    }

    void InstantiateBoardTile(Tile tile)
    {
        var cell = new GridPosition(tile.X, tile.Y);
        // Neighbours differ by one in x + y, so the two grounds alternate: (0, 0) gets the first,
        // (1, 0) the second, (1, 1) the first again.
        visualTileObject.Add(cell, Lay((tile.X + tile.Y) % 2 == 0 ? gridTile1 : gridTile2, cell));
        if (tile.IsVanishTile) AddTile(droppingTile, cell);
        if (tile.IsPreIdleVanisher) Lay(thorns, cell);
        if (tile.IsPreIdleMoving) AddTile(conveyorTile, cell);
        var portals = Stage.GetTeleportEntries();
        // No teleports at all and no match both give -1. The place in the list serves as the
        // number of the pair, so both ends of the third entry show 2.
        int entrance = portals?.FindIndex(p => p.TeleportIn.ToGridPosition() == cell) ?? -1;
        int exit = portals?.FindIndex(p => p.TeleportOut.ToGridPosition() == cell) ?? -1;
        if (entrance >= 0) AddPortal(teleportInTile, tile, entrance);
        else if (exit >= 0) AddPortal(teleportOutTile, tile, exit);
    }

    void AddPortal(Template end, Tile tile, int pair)
    {
        var portal = AddTile(end, new(tile.X, tile.Y));
        portal.ShowPair(pair);
        portal.Object.Turned(tile.GravityDirection);
    }

    SceneObject Lay(Template tile, GridPosition cell) => Instances.Instantiate(tile, GetPiecePosition(cell, MATCHABLE_LAYER), Quaternion.Identity, Object);

    VisualTileBehaviour AddTile(Template tile, GridPosition cell)
    {
        // The template must carry a VisualTileBehaviour, which is why thorns and plain ground go
        // through Lay instead.
        var behaviour = Lay(tile, cell).Get<VisualTileBehaviour>()!;
        visualTileBehaviours.Add(cell, behaviour);
        return behaviour;
    }

    /// <summary>
    /// Throws for a cell without a special tile. GetTiledTile gives null there, and
    /// AnimateVisualTileBehaviour does nothing.
    /// </summary>
    public VisualTileBehaviour GetVisualTileBehaviour(GridPosition position) => visualTileBehaviours[position];
    public SceneObject GetVisualTileObject(GridPosition position) => visualTileObject[position];
    public ITiledTileView? GetTiledTile(GridPosition position) => visualTileBehaviours.GetValueOrDefault(position);

    public void AnimateVisualTileBehaviour(GridPosition position)
    {
        if (visualTileBehaviours.TryGetValue(position, out var tile)) tile.AnimateVisualBehaviour();
    }

    /// <summary>What a piece becomes is there at once: a cell isn't empty while its picture is painted.</summary>
    static void Prepare(Template piece)
    {
        foreach (var picture in piece.Sample.AllInChildren<SpriteRenderer>(inactive: true)) picture.Prepare();
    }

    /// <summary>Fruit, powers without a colour, and what turns into something else by itself.</summary>
    static bool MayAppear(PieceConfigEntry kind) => kind.PieceType switch
    {
        PieceTypeEnum.Basic => true,
        PieceTypeEnum.Obstacle => kind.ReplacePieceOnPreIdle,
        _ => !kind.Matchable,
    };

    /// <summary>Has what pieces become when they are hit ready for all of them.</summary>
    void PrewarmPieces(Dictionary<int, int> piecesToReplace)
    {
        // Kinds of fruit may share a burst, so each is warmed once; null stands for those without
        // one.
        foreach (var burst in pieceConfig.BasicPieces.Select(id => pieceConfig.Find(id)?.Prefab?.Sample.Get<PieceFX>()?.FxOnDestroy).Distinct())
            if (burst is not null) Instances.PrewarmPool(burst);
        foreach (var kind in pieceConfig.entries)
            if (kind.Prefab is { } look && MayAppear(kind)) Prepare(look);
        // The list grows while it is read, which a foreach wouldn't allow. If three of A become B
        // and B becomes C, then B is added with 3, and after it C with 3.
        var kinds = piecesToReplace.Keys.ToList();
        for (int i = 0; i < kinds.Count; i++)
        {
            var (next, count) = ((int)pieceConfig.Find(kinds[i])!.ReplaceOnDestroy, piecesToReplace[kinds[i]]);
            // Without a prefab there is nothing to warm, and the chain ends here.
            if (pieceConfig.Find(next) is not { Prefab: { } template } replacement) continue;
            Instances.PrewarmPool(template, count);
            Prepare(template);
            if (template.Sample.Get<PieceFX>() is { IgnoreInstantiateFX: false, FxOnDestroy: { } burst }) Instances.PrewarmPool(burst, count);
            // TryAdd refuses a kind that is already counted, so a ring such as A to B to A comes
            // to an end. Such a kind keeps the count it had.
            if (replacement.ReplaceOnDestroy != PiecesConfigEnum.EMPTY_TILE && piecesToReplace.TryAdd(next, count)) kinds.Add(next);
        }
    }

    void ShowGravity()
    {
        var info = Stage.GetStageInfo();
        // Needs both a stage with changed gravity and an effect to show it with.
        if (!info.HasChangedGravity || GravityVisualFx is not { } wind) return;
        foreach (var path in info.GravityDirectionalPaths) wind.AddGravityFx(this, path);
    }
}
