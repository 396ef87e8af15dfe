namespace Tools.Editor;

// One brush for each mark that a cell can carry. A second press on the same cell takes the mark back.

/// <summary>New pieces come in here.</summary>
public sealed class SpawnerBrush : TileBrush
{
    public override void Paint(GridTile cell) => Editor.SetTileSpawner(cell);
}

/// <summary>New pieces come in here, but no drinks.</summary>
public sealed class NoDrinkSpawnerBrush : TileBrush
{
    public override void Paint(GridTile cell) => Editor.SetTileNoDrinkSpawner(cell);
}

/// <summary>Bubbles come in here.</summary>
public sealed class BubbleSpawnerBrush : TileBrush
{
    public override void Paint(GridTile cell) => Editor.SetTileBubbleSpawner(cell);
}

/// <summary>Bubbles escape here.</summary>
public sealed class BubbleVanishBrush : TileBrush
{
    public override void Paint(GridTile cell) => Editor.SetTileBubbleVanish(cell);
}

/// <summary>Drinks leave the board here.</summary>
public sealed class VanishBrush : TileBrush
{
    public override void Paint(GridTile cell) => Editor.SetTileVanish(cell);
}

/// <summary>Nothing lies here at the start.</summary>
public sealed class EmptyBrush : TileBrush
{
    public override void Paint(GridTile cell) => Editor.SetTileForceEmpty(cell);
}

/// <summary>Pulled from cell to cell: what falls into the first comes out of the last.</summary>
public sealed class TeleportBrush : TileBrush
{
    public override void Paint(GridTile cell) => Editor.SetTileTeleport(cell);
}

/// <summary>Lit at this step of the tutorial.</summary>
public sealed class SpotlightVisualBrush : TileBrush
{
    public override void Paint(GridTile cell) => Editor.SetTileSpotlightVisual(cell);
}

/// <summary>Open to touches at this step of the tutorial.</summary>
public sealed class SpotlightInputBrush : TileBrush
{
    public override void Paint(GridTile cell) => Editor.SetTileSpotlightInput(cell);
}

/// <summary>Pieces come here from another side than from above.</summary>
public sealed class GravityDirectionBrush : ReselectableTileBrush
{
    public override void Paint(GridTile cell) => Editor.SetTileGravityDirection(cell);
}

/// <summary>A belt that carries pieces on after each move.</summary>
public sealed class PreIdleMovementBrush : ReselectableTileBrush
{
    public override void Paint(GridTile cell) => Editor.SetTilePreIdleDirection(cell);
}

/// <summary>Boosters that the player takes along land here.</summary>
public sealed class PregameBoosterPositionBrush : ReselectableTileBrush
{
    public override void Paint(GridTile cell) => Editor.SetTilePregameBoosterPosition(cell);
}
