using System.Numerics;

namespace Match3Base;

/// <summary>How far the goals of a running level have come: one line for each.</summary>
public sealed class GoalHolder : Component
{
    public required Template layout { get; init; }

    IMatch3Statistics? match3Statistics;

    public void Setup(IMatch3Statistics match3Statistics)
    {
        this.match3Statistics = match3Statistics;
        InsertGoalsUI();
    }

    void InsertGoalsUI()
    {
        var pieces = PieceConfig.Match3Pieces.knownPieces;
        foreach (var (id, state) in match3Statistics!.PieceCollectGoals) Insert(state, pieces.GetValueOrDefault(id)?.GetGoalIcon());
        if (match3Statistics.TreasureGoalState is { Goal: > 0 } treasures) Insert(treasures, TreasureConfigList.Match3Treasures?.TreasureIcon);
    }

    void Insert(CollectGoalState state, Sprite? icon)
    {
        var line = ZKApp.InstanceManager.InstantiateAs<GoalHolderLayout>(layout, Object);
        if (line is null) return;
        line.UpdateLayout(state, icon);
        line.Object.LocalScale = Vector3.One;
    }

    /// <summary>A quiet row for up to four goals.</summary>
    public static SceneObject Tray(float width) => Kit.Tray(width, 180)
        .With(_ => new Row { Margins = new(20, 0, 20, 0) })
        .With(_ => new GoalHolder { layout = Template.At("Match3/GoalStatus")! });
}
