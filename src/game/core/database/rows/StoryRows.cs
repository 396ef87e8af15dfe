namespace Lunvik.Persistence;

/// <summary>Something that has already led to its story.</summary>
public sealed class NarrativeTriggerDAO
{
    [PrimaryKey(auto: true)] public Guid Id { get; set; }
    [Indexed("Trigger", 0, Unique = true)] public EventTrigger.EventTriggerType Type { get; set; }
    [Indexed("Trigger", 1, Unique = true)] public string? SupportInfo { get; set; }
}

/// <summary>A dialogue that was begun, and whether it was seen to its end.</summary>
public sealed class NarrativeDAO
{
    [PrimaryKey(auto: true)] public Guid Id { get; set; }
    [Indexed("NarrativeName", 0, Unique = true)] public string BundleName { get; set; } = "";
    [Indexed("NarrativeName", 1, Unique = true)] public string SceneName { get; set; } = "";
    [Indexed] public bool Shown { get; set; }
    public ZKMachinaStates TargetState { get; set; }
    public bool CanQuitGame { get; set; }
    public long Timestamp { get; set; }
    public string? SupportInfo { get; set; }
}
