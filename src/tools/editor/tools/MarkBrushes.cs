namespace Tools.Editor;

// One brush for each mark that a cell can carry. Taking it puts everything else away first.

/// <summary>New pieces come in here.</summary>
public sealed class SpawnerBrush : TileBrush
{
    public override void SelectTile() { Editor.ToggleSpawning(); base.SelectTile(); }
    public override void DeselectBrush() { base.DeselectBrush(); Editor.isSettingSpawn = false; }
}

/// <summary>New pieces come in here, but no drinks.</summary>
public sealed class NoDrinkSpawnerBrush : TileBrush
{
    public override void SelectTile() { Editor.ToggleNoDrinkSpawning(); base.SelectTile(); }
    public override void DeselectBrush() { base.DeselectBrush(); Editor.isSettingNoDrinkSpawn = false; }
}

/// <summary>Bubbles come in here.</summary>
public sealed class BubbleSpawnerBrush : TileBrush
{
    public override void SelectTile() { Editor.ToggleBubbleSpawning(); base.SelectTile(); }
    public override void DeselectBrush() { base.DeselectBrush(); Editor.isSettingBubbleSpawn = false; }
}

/// <summary>Bubbles escape here.</summary>
public sealed class BubbleVanishBrush : TileBrush
{
    public override void SelectTile() { Editor.ToggleBubbleVanish(); base.SelectTile(); }
    public override void DeselectBrush() { base.DeselectBrush(); Editor.isSettingBubbleVanish = false; }
}

/// <summary>Drinks leave the board here.</summary>
public sealed class VanishBrush : TileBrush
{
    public override void SelectTile() { Editor.ToggleVanish(); base.SelectTile(); }
    public override void DeselectBrush() { base.DeselectBrush(); Editor.isSettingVanish = false; }
}

/// <summary>Nothing lies here at the start.</summary>
public sealed class EmptyBrush : TileBrush
{
    public override void SelectTile() { Editor.ToggleForceEmpty(); base.SelectTile(); }
    public override void DeselectBrush() { base.DeselectBrush(); Editor.isSettingEmpty = false; }
}

/// <summary>Pulled from cell to cell: what falls into the first comes out of the last.</summary>
public sealed class TeleportBrush : TileBrush
{
    public override void SelectTile() { Editor.ToggleTeleport(); base.SelectTile(); }
    public override void DeselectBrush() { base.DeselectBrush(); Editor.isSettingTeleport = false; }
}

/// <summary>Lit at this step of the tutorial.</summary>
public sealed class SpotlightVisualBrush : TileBrush
{
    public override void SelectTile() { Editor.ToggleSpotlightVisual(); base.SelectTile(); }
    public override void DeselectBrush() { base.DeselectBrush(); Editor.isSpotlightVisual = false; }
}

/// <summary>Open to touches at this step of the tutorial.</summary>
public sealed class SpotlightInputBrush : TileBrush
{
    public override void SelectTile() { Editor.ToggleSpotlightInput(); base.SelectTile(); }
    public override void DeselectBrush() { base.DeselectBrush(); Editor.isSpotlightInput = false; }
}

/// <summary>Pieces come here from another side than from above.</summary>
public sealed class GravityDirectionBrush : ReselectableTileBrush
{
    public override void SelectTile() { Editor.ToggleGravityDirection(); base.SelectTile(); }
    public override void DeselectBrush() { base.DeselectBrush(); Editor.gravityDirectionPopup.Active = Editor.isSettingGravityDirection = false; }
}

/// <summary>A belt that carries pieces on after each move.</summary>
public sealed class PreIdleMovementBrush : ReselectableTileBrush
{
    public override void SelectTile() { Editor.TogglePreIdleMovement(); base.SelectTile(); }
    public override void DeselectBrush() { base.DeselectBrush(); Editor.preIdleDirectionsPopup.Active = Editor.isSettingPreIdleMovement = false; }
}

/// <summary>Boosters that the player takes along land here.</summary>
public sealed class PregameBoosterPositionBrush : ReselectableTileBrush
{
    public override void SelectTile() { Editor.TogglePregameBoosterPosition(); base.SelectTile(); }
    public override void DeselectBrush() { base.DeselectBrush(); Editor.isPregameBoosterPosition = false; }
}
