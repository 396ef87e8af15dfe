using System.Numerics;

namespace Match3Base;

/// <summary>How far the goals of a running level have come: one line for each.</summary>
public sealed class GoalHolder : Component
{
    // So much room for each, and the number stands beside the picture.
    const float Broad = 300;

    /// <summary>A line for each goal, and a broader one where only a few share the tray.</summary>
    public required Template layout { get; init; }
    public required Template broadLayout { get; init; }

    public void Setup(IMatch3Statistics match3Statistics)
    {
        var (fruits, treasures) = (match3Statistics.PieceCollectGoals, match3Statistics.TreasureGoalState);
        bool hasTreasures = treasures.Goal > 0;
        int count = fruits.Count + (hasTreasures ? 1 : 0);
        var line = Object.Rect.Width >= count * Broad ? broadLayout : layout;
        foreach (var (id, state) in fruits) Insert(line, state, PieceConfig.Match3Pieces.knownPieces.GetValueOrDefault(id)?.GetGoalIcon());
        if (hasTreasures) Insert(line, treasures, TreasureConfigList.Match3Treasures?.TreasureIcon);
    }

    void Insert(Template template, CollectGoalState state, Sprite? icon)
    {
        var line = ZKApp.InstanceManager.InstantiateAs<GoalHolderLayout>(template, Object);
        if (line is null) return;
        line.UpdateLayout(state, icon);
        line.Object.LocalScale = Vector3.One;
    }

    /// <summary>A quiet row for up to four goals.</summary>
    public static SceneObject Tray(float width) => Kit.Tray(width, 180)
        .With(_ => new Row { Margins = new(20, 0, 20, 0) })
        .With(_ => new GoalHolder { layout = Template.At("Match3/GoalStatus")!, broadLayout = Template.At("Match3/BroadGoalStatus")! });
}
