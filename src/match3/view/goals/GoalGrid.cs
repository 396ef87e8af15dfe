using System.Numerics;

namespace Match3Base;

/// <summary>Goals on a tray: one or two stand large in a row, more of them two by two, or all in one row.</summary>
public sealed class GoalGrid : Layout
{
    // Numbers stand over the right edge of their pictures.
    const float Aside = -16;

    GoalPlaces places = new(new(100), new(100, 0));

    public GoalPlaces Places { get => places; set { places = value; Changed(); } }

    protected override void Arrange()
    {
        var goals = Object.Children.Where(static c => c.Active).ToList();
        if (goals.Count < 3)
        {
            for (int i = 0; i < goals.Count; i++) Put(goals[i], (i - (goals.Count - 1) / 2f) * places.FewStep, goals.Count == 1 ? places.LoneSize : places.FewSize);
            return;
        }
        int across = places.Row > 0 ? goals.Count : 2, rows = (goals.Count + across - 1) / across;
        float step = places.Row > 0 ? places.Row / across : places.Step.X;
        for (int i = 0; i < goals.Count; i++)
        {
            int row = i / across, inRow = Math.Min(across, goals.Count - row * across);
            Put(goals[i], new((i % across - (inRow - 1) / 2f) * step, (row - (rows - 1) / 2f) * places.Step.Y), places.Size);
        }
    }

    static void Put(SceneObject goal, Vector2 place, float size)
    {
        goal.Hold(Anchor.Middle, place.X + Aside * size, -place.Y);
        goal.LocalScale = new(size);
    }
}

/// <param name="Step">From one goal to the next, to the right and below.</param>
/// <param name="FewStep">The same for two of them.</param>
/// <param name="Row">How wide the row is in which all of them stand. None: they stand two by two.</param>
public readonly record struct GoalPlaces(Vector2 Step, Vector2 FewStep, float Size = 1, float FewSize = 1, float LoneSize = 1, float Row = 0);
