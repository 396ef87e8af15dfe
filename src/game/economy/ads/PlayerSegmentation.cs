using Match3Base;

namespace Lunvik.Economy;

/// <summary>Tells players who have a hard time with their level, and those who buy, from the others.</summary>
public interface IPlayerSegmentation
{
    int Match3LevelLoseCount { get; set; }
    int LastMatch3LevelPlayed { get; set; }
    bool PlayerIsPayer { get; }
    bool OccurredPurchaseAfterLoss { get; set; }
    void ReportMatch3Win(int currentLevel);
    void ReportMatch3Lose(int currentLevel, GameOverType gameOverType);
    void ReportPurchaseOfMoreMoves();
    void Reset();
}

/// <summary>What is known of the player, kept from one start to the next.</summary>
public static class PlayerSegmentationStatic
{
    const string MATCH3_LEVEL_LOSE_COUNT = "Match3LevelLoseCount";
    const string LAST_MATCH3_LEVEL_PLAYED = "LastMatch3LevelPlayed";
    const string OCCURRED_PURCHASE_AFTER_LOSS = "OccurredPurchaseAfterLoss";

    public static int Match3LevelLoseCount
    {
        get => ZKPlayerPrefs.Get(MATCH3_LEVEL_LOSE_COUNT, 0);
        set => ZKPlayerPrefs.Set(MATCH3_LEVEL_LOSE_COUNT, value);
    }

    /// <summary>A new level starts the count of losses anew.</summary>
    public static int LastMatch3LevelPlayed
    {
        get => ZKPlayerPrefs.Get(LAST_MATCH3_LEVEL_PLAYED, 0);
        set
        {
            if (value != LastMatch3LevelPlayed) Reset();
            ZKPlayerPrefs.Set(LAST_MATCH3_LEVEL_PLAYED, value);
        }
    }

    public static bool OccurredPurchaseAfterLoss
    {
        get => ZKPlayerPrefs.Get(OCCURRED_PURCHASE_AFTER_LOSS, false);
        set => ZKPlayerPrefs.Set(OCCURRED_PURCHASE_AFTER_LOSS, value);
    }

    public static bool PlayerIsPayer => ZKApp.Shop.PurchasableProducts.Any(product => product.PurchaseCount > 0);

    public static void ReportMatch3Win(int currentLevel) => LastMatch3LevelPlayed = currentLevel;

    public static void ReportMatch3Lose(int currentLevel, GameOverType gameOverType)
    {
        if (gameOverType == GameOverType.GiveUp) return;
        Match3LevelLoseCount++;
        LastMatch3LevelPlayed = currentLevel;
    }

    public static void ReportPurchaseOfMoreMoves() => OccurredPurchaseAfterLoss = true;

    public static void Reset()
    {
        Match3LevelLoseCount = 0;
        OccurredPurchaseAfterLoss = false;
    }
}

public sealed class PlayerSegmentation : IPlayerSegmentation
{
    public int Match3LevelLoseCount { get => PlayerSegmentationStatic.Match3LevelLoseCount; set => PlayerSegmentationStatic.Match3LevelLoseCount = value; }
    public int LastMatch3LevelPlayed { get => PlayerSegmentationStatic.LastMatch3LevelPlayed; set => PlayerSegmentationStatic.LastMatch3LevelPlayed = value; }
    public bool PlayerIsPayer => PlayerSegmentationStatic.PlayerIsPayer;
    public bool OccurredPurchaseAfterLoss { get => PlayerSegmentationStatic.OccurredPurchaseAfterLoss; set => PlayerSegmentationStatic.OccurredPurchaseAfterLoss = value; }
    public void ReportMatch3Win(int currentLevel) => PlayerSegmentationStatic.ReportMatch3Win(currentLevel);
    public void ReportMatch3Lose(int currentLevel, GameOverType gameOverType) => PlayerSegmentationStatic.ReportMatch3Lose(currentLevel, gameOverType);
    public void ReportPurchaseOfMoreMoves() => PlayerSegmentationStatic.ReportPurchaseOfMoreMoves();
    public void Reset() => PlayerSegmentationStatic.Reset();
}
