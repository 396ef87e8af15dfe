/*
 * Tells which tool is in use and carries out what it does to a cell. The type of the current Brush
 * is the mode, so the questions about it need no flags that could disagree. The Toggle methods
 * select the brush of a type that they find in the scene. The SetTile methods read a cell's
 * present mark and set the opposite, so a second use on the same cell undoes the first; directions
 * and the tutorial's step come from state that the whole editor shares.
 */
using static Match3Base.Match3Constants;

namespace Tools.Editor;

// The tools that set a mark, and what each does to a cell.
public sealed partial class TileEditorManager
{
    public bool isSettingSpawn => Brush is SpawnerBrush;
    public bool isSettingNoDrinkSpawn => Brush is NoDrinkSpawnerBrush;
    public bool isSettingBubbleSpawn => Brush is BubbleSpawnerBrush;
    public bool isSettingBubbleVanish => Brush is BubbleVanishBrush;
    public bool isSettingVanish => Brush is VanishBrush;
    public bool isSettingTeleport => Brush is TeleportBrush;
    public bool isSettingEmpty => Brush is EmptyBrush;
    public bool isSettingPreIdleMovement => Brush is PreIdleMovementBrush;
    public bool isSettingGravityDirection => Brush is GravityDirectionBrush;
    public bool isSpotlightVisual => Brush is SpotlightVisualBrush;
    public bool isSpotlightInput => Brush is SpotlightInputBrush;
    public bool isPregameBoosterPosition => Brush is PregameBoosterPositionBrush;

    public void ToggleSpawning() => Take<SpawnerBrush>();
    public void ToggleNoDrinkSpawning() => Take<NoDrinkSpawnerBrush>();
    public void ToggleBubbleSpawning() => Take<BubbleSpawnerBrush>();
    public void ToggleBubbleVanish() => Take<BubbleVanishBrush>();
    public void ToggleVanish() => Take<VanishBrush>();
    public void ToggleTeleport() => Take<TeleportBrush>();
    public void ToggleForceEmpty() => Take<EmptyBrush>();
    public void TogglePreIdleMovement() => Take<PreIdleMovementBrush>();
    public void ToggleGravityDirection() => Take<GravityDirectionBrush>();
    public void ToggleSpotlightVisual() => Take<SpotlightVisualBrush>();
    public void ToggleSpotlightInput() => Take<SpotlightInputBrush>();
    public void TogglePregameBoosterPosition() => Take<PregameBoosterPositionBrush>();

    /// <summary>
    /// Relies on a brush of this type being in the scene, where Tools puts one on a button for each
    /// type used here; without it the call throws.
    /// </summary>
    static void Take<T>() where T : TileBrush => Scenes.Find<T>()!.SelectTile();

    /// <summary>
    /// Read at the moment a cell is painted, so a new choice counts from the next cell on.
    /// </summary>
    public Direction currentGravityDirection { get; set; }
    public Direction currentPreIdleDirection { get; set; }

    public void SelectPreIdleMovement(Direction direction) => currentPreIdleDirection = direction;
    public void SelectGravityDirection(Direction direction) => currentGravityDirection = direction;

    public void SetTileSpawner(GridTile cell)
    {
        // Read before the calls below change the cell. A plain spawner is turned off, while a
        // spawner without drinks becomes a plain one, as does a cell that had neither.
        bool isPlain = cell is { isSpawner: true, isNoDrinkSpawner: false };
        cell.TurnNoDrinkSpawn(false);
        cell.TurnSpawn(!isPlain);
    }

    public void SetTileNoDrinkSpawner(GridTile cell)
    {
        // The two kinds exclude each other, so the plain one always goes. A plain spawner becomes
        // one without drinks, and one without drinks ends up as neither.
        bool turnsOn = !cell.isNoDrinkSpawner;
        cell.TurnSpawn(false);
        cell.TurnNoDrinkSpawn(turnsOn);
    }

    public void SetTileVanish(GridTile cell) => cell.TurnVanish(!cell.isVanish);
    public void SetTileBubbleSpawner(GridTile cell) => cell.TurnBubbleSpawn(!cell.isPreIdleSpawner);
    public void SetTileBubbleVanish(GridTile cell) => cell.TurnBubbleVanish(!cell.isPreIdleVanish);

    public void SetTileForceEmpty(GridTile cell)
    {
        cell.TurnEmpty(!cell.isEmpty);
        // Happens in both directions: a cell that is marked empty loses its piece, and one that is
        // unmarked stays bare until it is painted.
        cell.ClearLayer(MATCHABLE_LAYER);
    }

    /// <summary>
    /// A cell that already has an arrow loses it, whatever direction is chosen. To turn an arrow
    /// from left to up, the cell must be used twice.
    /// </summary>
    public void SetTilePreIdleDirection(GridTile cell) => cell.TurnPreIdleArrow(!cell.isPreIdleMoving, currentPreIdleDirection);
    public void SetTileGravityDirection(GridTile cell) => cell.TurnGravityDirection(!cell.isGravityChanged, currentGravityDirection);
    public void SetTilePregameBoosterPosition(GridTile cell) => cell.TurnPregameBoosterPosition(!cell.IsPregameBoosterPosition);

    public void SetTileSpotlightVisual(GridTile cell)
    {
        // Each step of the tutorial has one bit, and the shift binds tighter than ^. At step 2 the
        // bit is 4, so 5 (steps 0 and 2) becomes 1, and 1 becomes 5 again. The other steps are
        // untouched. The shift wraps at 32, so only steps 0 to 31 have bits of their own.
        cell.TurnSpotlightVisual(cell.isSpotlightVisual ^ 1 << spotlightStep);
        // The value covers all steps, so the cell is told which one to show.
        cell.ShowSpotlight(spotlightStep);
    }

    public void SetTileSpotlightInput(GridTile cell)
    {
        // Kept apart from the lit cells, so a cell can be lit in a step without being its target.
        cell.TurnSpotlightInput(cell.isSpotlightInput ^ 1 << spotlightStep);
        cell.ShowSpotlight(spotlightStep);
    }
}
