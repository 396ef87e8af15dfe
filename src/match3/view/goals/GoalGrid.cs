using System.Numerics;

namespace Match3Base;

/// <summary>Goals on a tray: one or two stand large in a row, more of them two by two.</summary>
public sealed class GoalGrid : Layout
{
    // Numbers stand over the right edge of their pictures.
    const float Aside = -18, FewAside = -16;

    /// <summary>From one goal to the next, to the right and below.</summary>
    public required Vector2 Step { get; init; }

    /// <summary>How much larger one or two are, and how far apart.</summary>
    public required float FewSize { get; init; }
    public required float FewStep { get; init; }

    protected override void Arrange()
    {
        var goals = Object.Children.Where(static c => c.Active).ToList();
        bool few = goals.Count < 3;
        int rows = few ? 1 : (goals.Count + 1) / 2;
        for (int i = 0; i < goals.Count; i++)
        {
            int row = few ? 0 : i / 2, column = few ? i : i % 2, across = few ? goals.Count : Math.Min(2, goals.Count - row * 2);
            float x = (column - (across - 1) / 2f) * (few ? FewStep : Step.X), y = ((rows - 1) / 2f - row) * Step.Y;
            goals[i].Hold(Anchor.Middle, x + (few ? FewAside : Aside), y);
            goals[i].LocalScale = new(few ? FewSize : 1);
        }
    }
}
