/*
 * Keeps two records: triggers that have played, found by type and support info, and narratives,
 * found by bundle and scene, whose start and complete showing are registered in that order so that
 * interrupted ones can be found again.
 */
using Lunvik.House;
using ZKQuorl.Flow;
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
