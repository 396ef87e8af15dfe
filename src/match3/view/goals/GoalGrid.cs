using System.Numerics;

namespace Match3Base;

/// <summary>Goals on a tray: one or two stand large in a row, more of them two by two, or all in one row.</summary>
public sealed class GoalGrid : Layout
{
    // Numbers stand over the right edge of their pictures.
    const float Aside = -18, FewAside = -16;

    GoalPlaces places = new(new(100), 1, 100);

    public GoalPlaces Places { get => places; set { places = value; Changed(); } }

    protected override void Arrange()
    {
        var goals = Object.Children.Where(static c => c.Active).ToList();
        bool few = goals.Count < 3;
        int across = few || places.InOneRow ? Math.Max(1, goals.Count) : 2, rows = (goals.Count + across - 1) / across;
        for (int i = 0; i < goals.Count; i++)
        {
            int row = i / across, inRow = Math.Min(across, goals.Count - row * across);
            float x = (i % across - (inRow - 1) / 2f) * (few ? places.FewStep : places.Step.X), y = ((rows - 1) / 2f - row) * places.Step.Y;
            goals[i].Hold(Anchor.Middle, x + (few ? FewAside : Aside), y);
            goals[i].LocalScale = new(few ? places.FewSize : places.Size);
        }
    }
}

/// <param name="Step">From one goal to the next, to the right and below.</param>
/// <param name="FewSize">How much larger one or two are.</param>
/// <param name="FewStep">How far apart those are.</param>
public readonly record struct GoalPlaces(Vector2 Step, float FewSize, float FewStep, float Size = 1, bool InOneRow = false);
