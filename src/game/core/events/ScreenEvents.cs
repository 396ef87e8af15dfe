using Lunvik.Economy;

namespace Lunvik.Core;

/// <summary>Points the player at one part of the display.</summary>
public sealed class HUDSpotlightEvent : ZKEvent
{
    public required string identifier { get; init; }
    /// <summary>The light goes there at once, not with the next screen.</summary>
    public bool apply { get; init; }
}

public sealed class HUDValueChangedFeedbackFinished : ZKEvent
{
    public required string Id { get; init; }
}

/// <summary>The player owns these already, but sees them only later. Until then the counters leave them out.</summary>
public sealed class RewardHeldBackEvent : ZKEvent
{
    public required RewardBundle Reward { get; init; }
}

public sealed class RewardSeenEvent : ZKEvent;

public sealed class OnDailyOffersSectionSetupEvent : ZKEvent;

public sealed class OnBundleSectionSetupEvent : ZKEvent
{
    public required Component BundleSectionUIInstance { get; init; }
}
