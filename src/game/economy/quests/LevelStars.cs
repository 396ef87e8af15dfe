namespace Lunvik.Economy;

/// <summary>The stars of a won level count for the quests once, also when the game ends before its bonus does.</summary>
public static class LevelStars
{
    const string OWED = "QuestStarsOwedForStage";

    /// <summary>Notes together with the win that its stars are still to be counted: their number isn't known yet.</summary>
    public static void Owe(int stage) => ZKPlayerPrefs.Set(OWED, stage);

    public static void Count(IEventManager eventManager)
    {
        if (ZKPlayerPrefs.Get(OWED, 0) is not (> 0 and var stage)) return;
        GameStatus.Instance.CreditsSystem.SaveTogether(() =>
        {
            eventManager.DispatchEvent(new QuestActionEvent { Amount = GameServices.GetService<IMatch3System>()!.GetMatch3Dao(stage)?.LevelScoreTier ?? 0 });
            ZKPlayerPrefs.DeleteValue(OWED);
        });
    }
}
