namespace Lunvik.Core;

public sealed class CurrencyAmountChangeEvent : ZKEvent
{
    public int CurrentSC { get; init; }
    public int CurrentHC { get; init; }
}

public sealed class LivesAmountChangeEvent : ZKEvent
{
    public int CurrentLives { get; init; }
    /// <summary>Credits that wait to become a time without limits.</summary>
    public int CurrentInfinityLivesDuration { get; init; }
}

public sealed class BoosterAmountEvent : ZKEvent
{
    /// <summary>The boosters stand in the order in which they are reported.</summary>
    public required IReadOnlyDictionary<ZKCreditType, int> BoosterValues { get; init; }
}

/// <summary>The player bought something with money, and it has been delivered.</summary>
public sealed class OnSuccessfulBuyWithIAPEvent : ZKEvent
{
    public required IReadOnlyDictionary<string, double> CreditsToReceive { get; init; }
}

public sealed class Match3StageEvent : ZKEvent
{
    /// <summary>The number the player sees.</summary>
    public int CurrentStage { get; init; }
}
