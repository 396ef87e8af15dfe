namespace Match3Base;

/// <summary>What a level asks for, before it is played: one line for each goal.</summary>
public sealed class StageGoalHolderUI : Component
{
    const string COLLECT_GOAL_LOCALE_KEY = "generic_objective01", COLLECT_GOAL_WITH_AMOUNT_LOCALE_KEY = "startBanner_objective01_amount",
        FIND_GOAL_LOCALE_KEY = "generic_objective02", FIND_GOAL_WITH_AMOUNT_LOCALE_KEY = "startBanner_objective02_amount",
        TREASURE_LOCALE_KEY = "match3_object_under";

    public required Template StageGoalUIPrefab { get; init; }

    public void Init(IStageConfig stageConfig, bool withAmount)
    {
        var pieces = PieceConfig.Match3Pieces.knownPieces;
        foreach (var goal in stageConfig.GetCollectGoals())
        {
            if (goal.Amount <= 0) continue;
            var piece = pieces[goal.PieceId];
            InsertGoalLayoutElement(withAmount ? COLLECT_GOAL_WITH_AMOUNT_LOCALE_KEY : COLLECT_GOAL_LOCALE_KEY,
                ZKLocalizationUtils.GetLocaleKey(piece.Name, goal.Amount), piece.GetGoalIcon(), withAmount ? goal.Amount : -1);
        }
        var treasures = stageConfig.GetCollectTreasures();
        if (treasures.Count == 0) return;
        var icon = TreasureConfigList.Match3Treasures?.knownTreasures.GetValueOrDefault(treasures[0].TreasureConfigId)?.hudIcon;
        InsertGoalLayoutElement(withAmount ? FIND_GOAL_WITH_AMOUNT_LOCALE_KEY : FIND_GOAL_LOCALE_KEY,
            ZKLocalizationUtils.GetLocaleKey(TREASURE_LOCALE_KEY, treasures.Count), icon, withAmount ? treasures.Count : -1);
    }

    public void InsertGoalLayoutElement(string goalTypeLocale, string goalLocale, Sprite? goalSprite, int goalAmount) =>
        ZKApp.InstanceManager.InstantiateAs<StageGoalUI>(StageGoalUIPrefab)?.Init(goalTypeLocale, goalLocale, goalSprite, Object, goalAmount);
}

static class GoalIcons
{
    /// <summary>Its sign in lists of goals; without one, what is seen of it on the board.</summary>
    public static Sprite? GetGoalIcon(this PieceConfigEntry piece) => piece.HudIcon ?? piece.Prefab?.Sample.GetInChildren<SpriteRenderer>(inactive: true)?.Sprite;
}
