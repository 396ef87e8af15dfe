namespace Lunvik.Shop.Events;

/// <summary>The player has taken all that is free today.</summary>
public sealed class AllFreeOffersSelectedEvent : ZKEvent;

/// <summary>There are new offers.</summary>
public sealed class DailyOffersRefreshEvent : ZKEvent;
