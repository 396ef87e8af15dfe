/*
 * Records in the database which triggers have played and how far each dialogue got. A dialogue is
 * one row found by bundle and scene: RegisterNarrativeStart marks it as not shown,
 * HasShownNarrativeCompletely as shown. What still stands as not shown was cut short, and
 * GetIncompleteNarratives hands it out to be told again. Triggers are only added here, at most one
 * row for each pair of type and support info.
 */
using Lunvik.House;
using static Lunvik.Core.EventTrigger;

namespace Lunvik.Persistence;

/// <summary>Remembers which stories were told, and which were cut short.</summary>
public interface INarrativeSystem
{
    void RegisterPlayedTrigger(EventTriggerType type, string? supportInfo);
    bool HasPlayedTrigger(EventTriggerType type, string? supportInfo);
    void RegisterNarrativeStart(string assetBundleName, string sceneName, ZKMachinaStates targetState, bool canQuitGame, string? supportInfo);
    void HasShownNarrativeCompletely(string assetBundleName, string sceneName);
    /// <summary>The oldest first.</summary>
    IEnumerable<NarrativeBundleData> GetIncompleteNarratives();
    bool IsIncompleteNarrative(string assetBundle, string sceneName, ZKMachinaStates targetState);
}

public sealed class NarrativeSystem : INarrativeSystem
{
    readonly GameDatabase database = GameDatabase.GetInstance();

    public void RegisterPlayedTrigger(EventTriggerType type, string? supportInfo)
    {
        if (!HasPlayedTrigger(type, supportInfo)) database.InsertData(new NarrativeTriggerDAO { Type = type, SupportInfo = supportInfo });
    }

    /// <summary>
    /// Both parts must match: the same type with other support info counts as not played.
    /// </summary>
    public bool HasPlayedTrigger(EventTriggerType type, string? supportInfo) => database.GetNarrativeTriggerTable()
        .With(nameof(NarrativeTriggerDAO.Type), type).With(nameof(NarrativeTriggerDAO.SupportInfo), supportInfo).Count > 0;

    public void RegisterNarrativeStart(string assetBundleName, string sceneName, ZKMachinaStates targetState, bool canQuitGame, string? supportInfo)
    {
        // A new row begins as Shown so that the condition below holds and the state, quit flag and
        // support info are filled in. A row cut short with the same target state keeps its old
        // quit flag and support info, and the arguments are ignored.
        var dialogue = Find(assetBundleName, sceneName) ?? new() { BundleName = assetBundleName, SceneName = sceneName, Shown = true };
        // A dialogue that was cut short goes on as it was; any other begins anew.
        if (dialogue.Shown || dialogue.TargetState != targetState)
            (dialogue.TargetState, dialogue.CanQuitGame, dialogue.SupportInfo) = (targetState, canQuitGame, supportInfo);
        // Renewed at every start, also for a dialogue that goes on, which thereby moves to the end
        // of GetIncompleteNarratives.
        dialogue.Timestamp = Time.UtcNow.Ticks;
        dialogue.Shown = false;
        database.InsertData(dialogue);
    }

    /// <summary>
    /// In spite of its name this asks nothing but writes the end of a dialogue. One that was never
    /// registered is passed over silently.
    /// </summary>
    public void HasShownNarrativeCompletely(string assetBundleName, string sceneName)
    {
        if (Find(assetBundleName, sceneName) is not { } dialogue) return;
        dialogue.Shown = true;
        database.InsertData(dialogue);
    }

    public IEnumerable<NarrativeBundleData> GetIncompleteNarratives() => database.GetNarrativeTable().With(nameof(NarrativeDAO.Shown), false)
        .OrderBy(d => d.Timestamp)
        .Select(d => new NarrativeBundleData(d.BundleName, d.SceneName, d.TargetState, d.CanQuitGame, d.SupportInfo));

    /// <summary>
    /// A dialogue cut short on the way to another state answers false, as RegisterNarrativeStart
    /// would begin that one anew.
    /// </summary>
    public bool IsIncompleteNarrative(string assetBundle, string sceneName, ZKMachinaStates targetState) =>
        Find(assetBundle, sceneName) is { Shown: false } dialogue && dialogue.TargetState == targetState;

    NarrativeDAO? Find(string bundle, string scene) => database.GetNarrativeTable()
        .With(nameof(NarrativeDAO.BundleName), bundle).With(nameof(NarrativeDAO.SceneName), scene).FirstOrDefault();
}
