using Lunvik.House;

namespace Lunvik.Persistence;

/// <summary>Knows which decorations are unlocked, and which of them the player hasn't looked at.</summary>
public interface IDecorationSystem
{
    event Action? OnNewDecorationsUnlocked;

    bool IsDecorationNew(string decorationId);
    /// <summary>Leaves in the list only those that were new.</summary>
    bool MarkDecorationsAsSeen(List<DecorationModel> decorations);
    void UnlockDecorations(List<DecorationModel> decorations);
    bool IsDecorationLocked(string decorationId);
    List<string> GetDecorationsUnlocked(List<string> decorationIds);
}
