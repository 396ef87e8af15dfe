namespace Lunvik.DailyRewards.Events;

/// <summary>The gift of the day was given.</summary>
public sealed class ReceivedDailyRewardEvent : ZKEvent;
