namespace Lunvik.House;

/// <summary>One dialogue and what leads to it.</summary>
public sealed record TriggerNarrativePair(EventTrigger Trigger, NarrativeBundleData NarrativeBundle);

/// <summary>Says which dialogue follows what happens in the game.</summary>
public sealed class NarrativeMap : Asset
{
    readonly Dictionary<EventTrigger, NarrativeBundleData> index = [];

    public List<TriggerNarrativePair> Map { get; init; } = [];

    /// <summary>Two dialogues for the same trigger are a mistake.</summary>
    protected override void OnRead()
    {
        foreach (var (trigger, dialogue) in Map)
            index.Add(trigger, string.IsNullOrEmpty(dialogue.SupportInfo) ? dialogue with { SupportInfo = trigger.SupportInfo } : dialogue);
    }

    public NarrativeBundleData? GetNarrative(EventTrigger trigger) => index.GetValueOrDefault(trigger);
}
