using static Match3Base.Match3Constants;

namespace Tools.Editor;

// The tools that set a mark. At most one of them is in the hand; each is put away by its own brush.
public sealed partial class TileEditorManager
{
    public bool isSettingSpawn { get; set; }
    public bool isSettingNoDrinkSpawn { get; set; }
    public bool isSettingBubbleSpawn { get; set; }
    public bool isSettingBubbleVanish { get; set; }
    public bool isSettingVanish { get; set; }
    public bool isSettingTeleport { get; set; }
    public bool isSettingEmpty { get; set; }
    public bool isSettingPreIdleMovement { get; set; }
    public bool isSettingGravityDirection { get; set; }
    public bool isSpotlightVisual { get; set; }
    public bool isSpotlightInput { get; set; }
    public bool isPregameBoosterPosition { get; set; }

    public Direction currentGravityDirection { get; set; }
    public Direction currentPreIdleDirection { get; set; }

    public void ToggleSpawning() => isSettingSpawn = EmptyHand();
    public void ToggleNoDrinkSpawning() => isSettingNoDrinkSpawn = EmptyHand();
    public void ToggleBubbleSpawning() => isSettingBubbleSpawn = EmptyHand();
    public void ToggleBubbleVanish() => isSettingBubbleVanish = EmptyHand();
    public void ToggleVanish() => isSettingVanish = EmptyHand();
    public void ToggleForceEmpty() => isSettingEmpty = EmptyHand();
    public void ToggleTeleport() => isSettingTeleport = EmptyHand();
    public void ToggleSpotlightVisual() => isSpotlightVisual = EmptyHand();
    public void ToggleSpotlightInput() => isSpotlightInput = EmptyHand();
    public void TogglePregameBoosterPosition() => isPregameBoosterPosition = EmptyHand();
    public void TogglePreIdleMovement() => preIdleDirectionsPopup.Active = isSettingPreIdleMovement = EmptyHand();
    public void ToggleGravityDirection() => gravityDirectionPopup.Active = isSettingGravityDirection = EmptyHand();

    /// <summary>First everything is put away: a tool that is taken before would be put away with the rest.</summary>
    bool EmptyHand()
    {
        SetCurrentTileBrush(null);
        return true;
    }

    public void SelectPreIdleMovement(Direction direction) => currentPreIdleDirection = direction;
    public void SelectGravityDirection(Direction direction) => currentGravityDirection = direction;

    // A second press on the same cell takes back the first.

    public void SetTileSpawner(GridTile cell)
    {
        bool isPlain = cell is { isSpawner: true, isNoDrinkSpawner: false };
        cell.TurnNoDrinkSpawn(false);
        cell.TurnSpawn(!isPlain);
    }

    public void SetTileNoDrinkSpawner(GridTile cell)
    {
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
        cell.ClearLayer(MATCHABLE_LAYER);
    }

    public void SetTilePreIdleDirection(GridTile cell) => cell.TurnPreIdleArrow(!cell.isPreIdleMoving, currentPreIdleDirection);
    public void SetTileGravityDirection(GridTile cell) => cell.TurnGravityDirection(!cell.isGravityChanged, currentGravityDirection);
    public void SetTilePregameBoosterPosition(GridTile cell) => cell.TurnPregameBoosterPosition(!cell.IsPregameBoosterPosition);

    public void SetTileSpotlightVisual(GridTile cell)
    {
        cell.TurnSpotlightVisual(cell.isSpotlightVisual ^ 1 << spotlightStep);
        cell.ShowSpotlight(spotlightStep);
    }

    public void SetTileSpotlightInput(GridTile cell)
    {
        cell.TurnSpotlightInput(cell.isSpotlightInput ^ 1 << spotlightStep);
        cell.ShowSpotlight(spotlightStep);
    }
}
