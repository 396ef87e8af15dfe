namespace Tools.Editor;

public enum TeleportType { In, Out }

/// <summary>Says that a cell is one end of a teleport, and which.</summary>
public sealed class TeleportTile : Component
{
    public required SceneObject TeleportInLayout { get; init; }
    public required SceneObject TeleportOutLayout { get; init; }
    public TeleportType Type { get; private set; }

    public void EnableTeleport(TeleportType type)
    {
        Type = type;
        Object.Active = true;
        TeleportInLayout.Active = type == TeleportType.In;
        TeleportOutLayout.Active = type == TeleportType.Out;
    }

    public void DisableTeleport() => TeleportInLayout.Active = TeleportOutLayout.Active = Object.Active = false;
}
