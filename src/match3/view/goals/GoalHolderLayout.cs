namespace Match3Base;

/// <summary>One goal of a running level: what is done of it in a warning colour, or a tick.</summary>
public sealed class GoalHolderLayout : Component
{
    const string Status = "<color={0}>{1}</color> / {2}";

    public Colour failGoalColor { get; init; } = Paint.Red;
    public required Text amount { get; init; }
    public required Image image { get; init; }
    public required SceneObject checkIcon { get; init; }

    public void UpdateLayout(CollectGoalState state, Sprite? sprite)
    {
        if (sprite is not null) image.Sprite = sprite;
        amount.Value = state.IsReached ? "" : Status.FormatInvariant(failGoalColor, state.Collected, state.Goal);
        checkIcon.Active = state.IsReached;
    }

    [Template("Match3/GoalStatus")]
    static SceneObject Line() => Line(
        Kit.Picture("goals/treasure", 96).Named("Picture").Hold(Anchor.Top, 0, -18),
        Kit.Label("", 40).Named("Amount").Hold(Anchor.Bottom, 0, 16),
        Kit.Picture("icons/check", 72).Named("Done").Hold(Anchor.Bottom, 0, 6));

    [Template("Match3/BroadGoalStatus")]
    static SceneObject BroadLine() => Line(Kit.Row(12,
        Kit.Picture("goals/treasure", 104).Named("Picture"),
        Kit.Label("", 48).Named("Amount"),
        Kit.Picture("icons/check", 96).Named("Done")).Hold(Anchor.Middle));

    static SceneObject Line(params ReadOnlySpan<SceneObject> parts)
    {
        var line = Kit.Box("Goal", 100, 180, parts);
        line.Rect.Share = 1;
        return line.With(l => new GoalHolderLayout { amount = l.Text("Amount"), image = l.Image("Picture"), checkIcon = l.Below("Done") });
    }
}
