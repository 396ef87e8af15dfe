namespace ZKQuorl.Ads.Mediation;

/// <summary>Which ads the player has seen, and when.</summary>
public interface IReadOnlyMediatorInfoState
{
    /// <summary>Counts ads of all types when there is none given. Null before the first ad.</summary>
    TimeSpan? GetTimeSinceLastAdInSession(AdType? adType);
    TimeSpan GetTimeSinceSessionStarted();
    /// <summary>Counts all places when there is none given.</summary>
    int GetAdsCountInSession(AdType adType, AdLocation? location);
    int GetAdsCountInLifetime(AdType adType, AdLocation? location);
    /// <summary>Oldest first.</summary>
    IReadOnlyList<DateTime> GetAdsTimestampsInInterval(AdType adType, AdLocation adLocation, TimeSpan timeWindow);
}

public interface IMediatorInfoState : IReadOnlyMediatorInfoState
{
    /// <summary>Notes that an ad was shown just now.</summary>
    void UpdateAdShowInfo(AdType adType, AdLocation adLocation);
}

/// <summary>One place in the stored history.</summary>
public sealed class MediatorInfoStateSerialized
{
    public string AdType = "", AdLocation = "";
    public int AdsInLifetime;
    public List<DateTime> Timestamps = [];
}

/// <summary>Keeps the history over restarts. What belongs to a session begins anew with each.</summary>
public sealed class MediatorInfoState : IMediatorInfoState
{
    sealed class Seen(int capacity)
    {
        public int InSession, InLifetime;
        public DateTime? LastInSession;
        public readonly CircularBuffer<DateTime> Times = new(capacity);
    }

    const string MEDIATOR_INFO_STATE_DB_KEY = "_MediatorInfoState";

    readonly Dictionary<AdType, Dictionary<AdLocation, Seen>> infoStateByType =
        Enum.GetValues<AdType>().ToDictionary(static t => t, static _ => new Dictionary<AdLocation, Seen>());
    readonly int timestampCountCap;
    readonly ITimeService timeService;
    readonly IZKObjectSerializer objectSerializer;
    DateTime sessionStartTime;

    public MediatorInfoState(int timestampCountCap, ITimeService timeService, IZKObjectSerializer objectSerializer, ISession sessionManager)
    {
        (this.timestampCountCap, this.timeService, this.objectSerializer) = (timestampCountCap, timeService, objectSerializer);
        // A history that nobody can read must not cost the player all ads.
        try { Load(); }
        catch (Exception e)
        {
            this.LogError("The history of ads can't be read: " + e.Message);
            foreach (var seen in infoStateByType.Values) seen.Clear();
        }
        StartSession();
        sessionManager.SessionStart += (_, _) => StartSession();
    }

    IEnumerable<Seen> All => infoStateByType.Values.SelectMany(static s => s.Values);

    void Load()
    {
        foreach (var stored in objectSerializer.LoadAndDeserialize<List<MediatorInfoStateSerialized>>(MEDIATOR_INFO_STATE_DB_KEY) ?? [])
        {
            if (!Enum.GetNames<AdType>().Contains(stored.AdType)) continue;
            var seen = new Seen(timestampCountCap) { InLifetime = stored.AdsInLifetime };
            foreach (var time in stored.Timestamps) seen.Times.Add(time);
            infoStateByType[Enum.Parse<AdType>(stored.AdType)].Add(new(stored.AdLocation), seen);
        }
    }

    void StartSession()
    {
        sessionStartTime = timeService.UtcNow();
        foreach (var seen in All) (seen.InSession, seen.LastInSession) = (0, null);
    }

    public TimeSpan? GetTimeSinceLastAdInSession(AdType? adType)
    {
        IEnumerable<Seen> seen = adType is { } type ? infoStateByType[type].Values : All;
        return timeService.UtcNow() - seen.Max(static s => s.LastInSession);
    }

    public TimeSpan GetTimeSinceSessionStarted() => timeService.UtcNow() - sessionStartTime;

    public int GetAdsCountInSession(AdType adType, AdLocation? location) => Count(adType, location, static s => s.InSession);
    public int GetAdsCountInLifetime(AdType adType, AdLocation? location) => Count(adType, location, static s => s.InLifetime);

    int Count(AdType adType, AdLocation? location, Func<Seen, int> count) =>
        infoStateByType[adType].Where(s => location is null || s.Key == location).Sum(s => count(s.Value));

    public IReadOnlyList<DateTime> GetAdsTimestampsInInterval(AdType adType, AdLocation adLocation, TimeSpan timeWindow)
    {
        var now = timeService.UtcNow();
        // Times in the future count by their distance, too: a clock that once went ahead must not keep ads away for years.
        return infoStateByType[adType].TryGetValue(adLocation, out var seen) ? [.. seen.Times.Where(t => (now - t).Duration() < timeWindow)] : [];
    }

    public void UpdateAdShowInfo(AdType adType, AdLocation adLocation)
    {
        var seen = infoStateByType[adType].Ensure(adLocation, () => new(timestampCountCap));
        var now = timeService.UtcNow();
        seen.InSession++;
        seen.InLifetime++;
        seen.LastInSession = now;
        seen.Times.Add(now);
        Save();
    }

    void Save() => objectSerializer.SerializeAndSave(MEDIATOR_INFO_STATE_DB_KEY,
        infoStateByType.SelectMany(static t => t.Value, static (t, l) => new MediatorInfoStateSerialized
        {
            AdType = t.Key.ToString(), AdLocation = l.Key.Name, AdsInLifetime = l.Value.InLifetime, Timestamps = [.. l.Value.Times],
        }).ToList());
}
