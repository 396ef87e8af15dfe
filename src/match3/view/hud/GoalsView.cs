using System.Numerics;
using ZKQuorl.Flow;

namespace Match3Base;

/// <summary>The goals beside the board. In the bonus phase the coins that are won take their place.</summary>
public sealed class GoalsView : Component, IGoalsView
{
    readonly Dictionary<int, CollectGoalUI> collectGoalUIs = [];
    CollectGoalUI? treasureCollectGoalUI;
    Match3GoalsController? match3GoalsController;
    IZKMachina? screens;
    IBonus bonusContext = null!;
    bool isCollectGoalsUIEnable = true;
    int coins;

    public required CollectUI CollectCoinUI { get; init; }
    public required Template CollectGoalUIPrefab { get; init; }

    /// <summary>The line between the goals. It isn't there while coins are counted.</summary>
    public SceneObject? GoalSeparatorUI { get; init; }

    static Sprite? TreasureCollectSprite => TreasureConfigList.Match3Treasures?.TreasureIcon;

    public void Init(IMatch3Statistics statistics, Match3GoalsController goals, IBonus bonus)
    {
        match3GoalsController = goals;
        bonusContext = bonus;
        screens = Surroundings.Screens;
        var pieces = PieceConfig.Match3Pieces.knownPieces;
        foreach (var (id, state) in goals.GetPieceCollectGoalsDictionary())
        {
            if (id == -1) Log.Error("GoalsUIController: Invalid id");
            else if (Add(state, pieces.GetValueOrDefault(id)?.GetGoalIcon(), "GoalsUIController: Null sprite") is { } shown) collectGoalUIs[id] = shown;
        }
        if (statistics.GetTreasureCollectGoalStatus() is { Goal: > 0 } treasures)
            treasureCollectGoalUI = Add(treasures, TreasureCollectSprite, "GoalsUIController: null treasure Collect Sprite");
        goals.OnUpdatePieceGoal += UpdatePieceCollectGoal;
        goals.OnUpdateTreasureGoal += UpdateTreasureCollectGoal;
        goals.OnIncrementGoalUIValue = IncrementPieceCollectGoal;
        screens?.AddStateListener(ZKMachinaStates.ALL_GOALS_COMPLETED, StateCallback.OnExit, OnStartBonus);
    }

    CollectGoalUI? Add(CollectGoalState state, Sprite? icon, string missing)
    {
        if (icon is null) Log.Error(missing);
        var goal = ZKApp.InstanceManager.InstantiateAs<CollectGoalUI>(CollectGoalUIPrefab, Object);
        goal?.UpdateUI(state, icon);
        return goal;
    }

    public void UpdatePieceCollectGoal(CollectGoalState state) => collectGoalUIs.GetValueOrDefault(state.ID)?.UpdateUI(state, null);
    public void UpdateTreasureCollectGoal(CollectGoalState state) => treasureCollectGoalUI?.UpdateUI(state, null);

    /// <summary>A piece has arrived: the rules counted it long before.</summary>
    public void IncrementPieceCollectGoal(int pieceId)
    {
        if (!match3GoalsController!.GetPieceCollectGoalsDictionary().TryGetValue(pieceId, out var goal)) return;
        goal.OnTheirWay--;
        UpdatePieceCollectGoal(goal);
    }

    /// <summary>It still counts on the screen.</summary>
    public bool ShouldCollectGoal(int pieceId) => collectGoalUIs.TryGetValue(pieceId, out var goal) && !goal.completed;

    public Vector3 GetGoalsUIPosition(int pieceId) => collectGoalUIs.TryGetValue(pieceId, out var goal) ? goal.GetImagePos() : default;
    public Component? GetGoalsUI(int pieceId) => collectGoalUIs.GetValueOrDefault(pieceId);
    public Vector3 GetCoinUIPosition() => CollectCoinUI.GetImagePos();

    void OnStartBonus(ZKMachinaScreenBase? screen)
    {
        coins = bonusContext.GetStageClearReward();
        IncreaseCoinCollectGoal(0);
    }

    /// <summary>The coins of so many powers have landed. How many there are in all, the bonus knows.</summary>
    public void IncreaseCoinCollectGoal(int amount)
    {
        if (isCollectGoalsUIEnable)
        {
            HideCollectGoals();
            ShowCollectCoinsUI();
        }
        coins = Math.Min(coins + amount * bonusContext.GetBonusMultiplier(), Math.Max(bonusContext.GetCurrentBonusValue(), bonusContext.GetStageClearReward()));
        CollectCoinUI.UpdateUI(coins, null);
    }

    public void HideCollectGoals()
    {
        isCollectGoalsUIEnable = false;
        foreach (var goal in collectGoalUIs.Values) goal.SetVisible(false);
        treasureCollectGoalUI?.SetVisible(false);
        if (GoalSeparatorUI is not null) GoalSeparatorUI.Active = false;
    }

    public void ShowCollectCoinsUI() => CollectCoinUI.SetVisible(true);

    protected override void OnDestroyed()
    {
        if (match3GoalsController is null) return;
        match3GoalsController.OnUpdatePieceGoal -= UpdatePieceCollectGoal;
        match3GoalsController.OnUpdateTreasureGoal -= UpdateTreasureCollectGoal;
        match3GoalsController.OnIncrementGoalUIValue = null;
        screens?.RemoveStateListener(ZKMachinaStates.ALL_GOALS_COMPLETED, StateCallback.OnExit, OnStartBonus);
    }
}
