using Lunvik.House;

namespace Lunvik.General.Collection;

/// <summary>What the catalogue of sets knows of the player's decorations.</summary>
public interface ICollectionCatalogModel
{
    /// <summary>Without a room, all decorations of the set count.</summary>
    DecorationSetProgressStats GetSetProgress(DecorationSetConfig set, RoomConfig? room);
}

public readonly record struct DecorationSetProgressStats(float NormalizedProgress, float OwnedAmount, float TotalAmount);
