namespace Tools.Editor;

// The marks of a cell. Each is shown by a sign of its own.
public sealed partial class GridTile
{
    public required SceneObject spawnTile { get; init; }
    public required SceneObject NoDrinkSpawnTile { get; init; }
    public required SceneObject vanishTile { get; init; }
    public required SceneObject bubbleSpawnTile { get; init; }
    public required SceneObject bubbleVanishTile { get; init; }
    public required SceneObject emptyTile { get; init; }
    public required SceneObject spotlightVisualTile { get; init; }
    public required SceneObject spotlightInputTile { get; init; }
    public required SceneObject preIdleArrow { get; init; }
    public required SceneObject gravityArrow { get; init; }
    public required SceneObject PregameBoosterPositionTile { get; init; }
    public required TeleportTile teleportTile { get; init; }

    /// <summary>Here lies what keeps the stage from being played.</summary>
    public required SceneObject Wrong { get; init; }

    public bool isSpawner { get; private set; }
    public bool isNoDrinkSpawner { get; private set; }
    public bool isVanish { get; private set; }
    public bool isEmpty { get; private set; }
    public bool isPreIdleSpawner { get; private set; }
    public bool isPreIdleVanish { get; private set; }
    public bool isPreIdleMoving { get; private set; }
    public Direction preIdleDirection { get; private set; }
    public bool isGravityChanged { get; private set; }
    public Direction gravityDirection { get; private set; } = Direction.Down;
    public bool IsPregameBoosterPosition { get; private set; }

    /// <summary>Bit s: lit, or open to touches, at tutorial step s.</summary>
    public int isSpotlightVisual { get; private set; }
    public int isSpotlightInput { get; private set; }

    public void TurnSpawn(bool status)
    {
        spawnTile.Active = isSpawner = status;
        isNoDrinkSpawner = false;
    }

    public void TurnNoDrinkSpawn(bool status)
    {
        NoDrinkSpawnTile.Active = isNoDrinkSpawner = status;
        if (status) isSpawner = true;
    }

    public void TurnVanish(bool status) => vanishTile.Active = isVanish = status;
    public void TurnEmpty(bool status) => emptyTile.Active = isEmpty = status;
    public void TurnBubbleSpawn(bool status) => bubbleSpawnTile.Active = isPreIdleSpawner = status;
    public void TurnBubbleVanish(bool status) => bubbleVanishTile.Active = isPreIdleVanish = status;
    public void TurnPregameBoosterPosition(bool status) => PregameBoosterPositionTile.Active = IsPregameBoosterPosition = status;

    internal bool IsLitAt(int step) => (isSpotlightVisual >> step & 1) != 0;
    internal bool IsTargetAt(int step) => (isSpotlightInput >> step & 1) != 0;

    public void TurnSpotlightVisual(int mask)
    {
        isSpotlightVisual = mask;
        ShowSpotlight(0);
    }

    public void TurnSpotlightInput(int mask)
    {
        isSpotlightInput = mask;
        ShowSpotlight(0);
    }

    /// <summary>Shows the marks of one tutorial step.</summary>
    public void ShowSpotlight(int step)
    {
        spotlightVisualTile.Active = IsLitAt(step);
        spotlightInputTile.Active = IsTargetAt(step);
    }

    public void TurnPreIdleArrow(bool isOn, Direction direction)
    {
        preIdleArrow.Active = isPreIdleMoving = isOn;
        preIdleDirection = direction;
        preIdleArrow.LocalAngles = new(0, 0, Arrows.AngleOf(direction));
    }

    public void TurnGravityDirection(bool isOn, Direction direction)
    {
        gravityArrow.Active = isGravityChanged = isOn;
        gravityDirection = isOn ? direction : Direction.Down;
        if (isOn) gravityArrow.LocalAngles = new(0, 0, Arrows.AngleOf(direction));
    }

    public void TurnTeleportIn(Colour colour, bool status) => TurnTeleport(TeleportType.In, colour, status);
    public void TurnTeleportOut(Colour colour, bool status) => TurnTeleport(TeleportType.Out, colour, status);

    void TurnTeleport(TeleportType type, Colour colour, bool status)
    {
        if (!status)
        {
            RemoveTeleportLayout();
            return;
        }
        teleportTile.EnableTeleport(type);
        SetTileColor(colour);
    }

    public void RemoveTeleportLayout()
    {
        teleportTile.DisableTeleport();
        SetTileColor(Colour.White);
    }

    public void RemoveTeleport()
    {
        Editor.RemoveTeleportTile(this);
        RemoveTeleportLayout();
    }
}

static class Arrows
{
    /// <summary>How an arrow that is drawn pointing down is turned to point that way.</summary>
    public static float AngleOf(Direction direction) => direction switch
    {
        Direction.Left => -90,
        Direction.Right => 90,
        Direction.Up => 180,
        _ => 0,
    };
}
