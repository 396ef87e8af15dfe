namespace Lunvik.House;

/// <summary>The layers of the rooms that are looked at: nothing may stand before them.</summary>
public sealed class RoomSwitcher : POCOSingleton<RoomSwitcher>
{
    public HashSet<string> activeLayers { get; } = [];
}
