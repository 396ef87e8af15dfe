namespace Lunvik.Levels;

/// <summary>The player's lives: lost with levels, back with time, and without end for a while.</summary>
public interface ILivesSystem
{
    /// <summary>A countdown has changed.</summary>
    event Action? OnUpdateLivesTimer;
    /// <summary>From how many to how many.</summary>
    event Action<int, int>? OnLivesChange;

    int MaxLives { get; }
    int GetCurrentLives();
    void AddLives(int numberOfLives, string source);
    void RemoveLife(string source);
    void RefillLives(string source);
    bool CanReceiveLives();
    /// <summary>In seconds.</summary>
    int GetRemainingTimeForNextLife();
    /// <summary>How much of the next life is back, from 0 to 1.</summary>
    float GetNextLifeProgress();
    /// <summary>Whoever closes the game during a level loses a life at the next start.</summary>
    void RegisterLifeToBeConsumedOnNextSession();
    void CancelLifeToBeConsumedOnNextSession();
    void RefreshTimers();
    int GetRefillPrice();
    bool AreInfinityLivesActive();
    int GetInfinityLifeRemainingTime();
    void AddInfinityLives(double seconds);
}
