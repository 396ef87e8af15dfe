/*
 * Keeps each fact about the player under its own key in the player preferences and nothing in
 * fields, so every question reads the stored value and every setter writes it at once. A missing
 * key answers with the default given in the getter, which is how a new player is recognised. Only
 * the session time is checked before it is written.
 */
namespace Lunvik.Persistence;

/// <summary>Small facts about the player.</summary>
public interface IPlayerSystem
{
    bool IsFirstSession();
    void FinishFirstSession();
    bool PlayerIsPayer();
    void SetPlayerAsPayer();
    /// <summary>Seconds since the beginning of 1970, UTC.</summary>
    int LastSessionTime();
    void SetLastSessionTime(int timestamp);
    void SetLastSessionTime(DateTime dateTime);
    bool IsFirstTimeRating();
    void SetFirstTimeRating(bool isFirstTimeRating);
    bool HasRated();
    void SetHasRated(bool hasRated);
    string RatedVersion();
    void SetRatedVersion(string version);
    void SetLastHouseVisited(string? houseId);
    string? GetLastHouseVisited();
}

public sealed class PlayerSystem : IPlayerSystem
{
    const string IS_FIRST_SESSION_KEY = "IS_FIRST_SESSION", IS_PAYER_KEY = "IS_PAYER", LAST_SESSION_TIME_KEY = "LAST_SESSION_TIME",
        LAST_HOUSE_VISITED = "LAST_HOUSE_VISITED", IS_FIRST_TIME_RATING = "IsFirstTimeRating", HAS_RATED_KEY = "HasRated", RATED_VERSION = "RatedVersion";

    /// <summary>
    /// True until FinishFirstSession has stored false, so a new player needs no setting up.
    /// </summary>
    public bool IsFirstSession() => ZKPlayerPrefs.Get(IS_FIRST_SESSION_KEY, true);
    public void FinishFirstSession() => ZKPlayerPrefs.Set(IS_FIRST_SESSION_KEY, false);
    public bool PlayerIsPayer() => ZKPlayerPrefs.Get(IS_PAYER_KEY, false);
    /// <summary>
    /// Goes one way: no method here takes the mark back.
    /// </summary>
    public void SetPlayerAsPayer() => ZKPlayerPrefs.Set(IS_PAYER_KEY, true);
    public bool IsFirstTimeRating() => ZKPlayerPrefs.Get(IS_FIRST_TIME_RATING, true);
    public void SetFirstTimeRating(bool isFirstTimeRating) => ZKPlayerPrefs.Set(IS_FIRST_TIME_RATING, isFirstTimeRating);
    public bool HasRated() => ZKPlayerPrefs.Get(HAS_RATED_KEY, false);
    public void SetHasRated(bool hasRated) => ZKPlayerPrefs.Set(HAS_RATED_KEY, hasRated);
    public string RatedVersion() => ZKPlayerPrefs.Get(RATED_VERSION, "1.0");
    public void SetRatedVersion(string version) => ZKPlayerPrefs.Set(RATED_VERSION, version);
    public string? GetLastHouseVisited() => ZKPlayerPrefs.Get<string?>(LAST_HOUSE_VISITED, null);
    public void SetLastHouseVisited(string? houseId) => ZKPlayerPrefs.Set(LAST_HOUSE_VISITED, houseId);

    /// <summary>
    /// 0 means that no session has been noted yet.
    /// </summary>
    public int LastSessionTime() => ZKPlayerPrefs.Get(LAST_SESSION_TIME_KEY, 0);
    /// <summary>
    /// The subtraction doesn't look at the time zone, so the DateTime must already be in UTC. The
    /// cast drops fractions: 90.9 seconds after the epoch become 90.
    /// </summary>
    public void SetLastSessionTime(DateTime dateTime) => SetLastSessionTime((int)(dateTime - DateTime.UnixEpoch).TotalSeconds);

    public void SetLastSessionTime(int timestamp)
    {
        // The time must grow strictly: after 1000, both 1000 and 999 fail the check, and 1001
        // passes. For a new player, whose time reads 0, any positive value passes.
        ZKDebug.Assert(LastSessionTime() < timestamp, "Assertion Failed!");
        ZKPlayerPrefs.Set(LAST_SESSION_TIME_KEY, timestamp);
    }
}
