/*
 * Keeps two facts about decorations in the database: a row in the decoration table means unlocked,
 * and a row in the other table tells whether it is still new. The ids of the new ones are also
 * held in newDecorations, which UpdateNewDecorations reads again after each write by Mark. The
 * same method raises OnNewDecorationsUnlocked, so listeners hear of decorations being seen as well
 * as unlocked.
 */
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

public sealed class DecorationSystem : IDecorationSystem
{
    readonly IGameDatabase database;
    HashSet<string> newDecorations = [];

    public event Action? OnNewDecorationsUnlocked;

    public DecorationSystem(IGameDatabase database)
    {
        this.database = database;
        UpdateNewDecorations();
    }

    public bool IsDecorationNew(string decorationId) => newDecorations.Contains(decorationId);
    public bool IsDecorationLocked(string decorationId) => !database.GetDecorationTable().Any(d => d.Id == decorationId);
    /// <summary>
    /// Answers in the order of the table, not of the argument, and leaves out what is still locked.
    /// </summary>
    public List<string> GetDecorationsUnlocked(List<string> decorationIds) => [.. database.GetDecorationTable().Select(d => d.Id).Where(decorationIds.Contains)];

    public void UnlockDecorations(List<DecorationModel> decorations) => PersistUnlockDecorations(decorations);

    public bool PersistUnlockDecorations(List<DecorationModel> decorations)
    {
        foreach (var decoration in decorations) decoration.IsNew = true;
        bool unlocked = database.InsertData(decorations.ConvertAll(d => new DecorationDAO { Id = d.Config.DecorationId }));
        // Runs even if the first write failed, since the results are joined only at the end. The
        // event it raises comes after both writes.
        bool marked = Mark(decorations, isNew: true);
        return unlocked && marked;
    }

    public bool MarkDecorationsAsSeen(List<DecorationModel> decorations)
    {
        // Has to come before Mark, which refreshes the set these ids are looked up in. It changes
        // the caller's list: of A, B and C with only B new, B is left.
        decorations.RemoveAll(d => !IsDecorationNew(d.Config.Id));
        foreach (var decoration in decorations) decoration.IsNew = false;
        // With nothing new there is no write and no event.
        if (decorations.Count > 0) Mark(decorations, isNew: false);
        return true;
    }

    bool Mark(List<DecorationModel> decorations, bool isNew)
    {
        bool saved = database.InsertData(decorations.ConvertAll(d => new NewDecorationDAO { Id = d.Config.DecorationId, IsNew = isNew }));
        UpdateNewDecorations();
        return saved;
    }

    void UpdateNewDecorations()
    {
        newDecorations = [.. database.GetNewDecorationTable().Where(d => d.IsNew).Select(d => d.Id)];
        OnNewDecorationsUnlocked?.Invoke();
    }
}
