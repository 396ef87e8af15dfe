/*
 * Reads and writes single values about the player: first session, paying, rating, last session and
 * last house visited; the session time can be set from whole seconds or from a DateTime.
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
    void SetLastHouseVisited(string houseId);
    string? GetLastHouseVisited();
}
