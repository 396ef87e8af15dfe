namespace Lunvik.Core;

/// <summary>What has to happen for a story to begin: a kind of event and the thing it happened to.</summary>
public sealed record EventTrigger(EventTrigger.EventTriggerType Type, string? SupportInfo)
{
    /// <summary>Stored by number.</summary>
    public enum EventTriggerType
    {
        None, UnlockRoom, MasteredHouse, EnterNewHouse, UnlockSlot, DecorateSlot, Onboarding,
        PostMasteredHouse, PostMasteredRoom, MasteredRoom, PostUnlockRoom, MilestoneEquipped, Cinematic,
    }
}
