namespace Lunvik.House.Plans;

/// <summary>A place for a decoration: its pin, and its outline on the floor.</summary>
sealed class PlannedPlace(PlacePlan place, List<StandingWall> walls)
{
    string Kind => place.Id[(place.Id.LastIndexOf('_') + 1)..];

    public IEnumerable<SceneObject> Build()
    {
        var hider = new SlotHider();
        var wall = place.High > 0 ? walls.Find(w => w.Carries(place.At)) : null;
        // A picture with a second nail stays in sight when its wall goes down.
        if (place.Or is null) wall?.Places.Add(hider);
        var slot = new SceneObject(Kind)
        {
            new SlotView { BestAngleValue = place.View + place.Turn, iconOffset = new(0, place.High > 0 && !place.IsSurface ? .5f : .1f, 0) }, hider,
        }.At(place.At, place.Turn, place.High);
        if (Footprint.Of(Kind) is { } size) slot.Add(Outline(size));
        yield return slot;
        if (place.Or is not { } or || wall is null) yield break;
        var nail = new SceneObject("Nail").At(or.At, or.Turn, or.High);
        slot.Add(new SecondNail { Wall = wall.Shadow, Other = nail });
        yield return nail;
    }

    SceneObject Outline(Footprint size)
    {
        SceneObject empty = HouseScene.Shown(place, "Empty", s => size.Draw(s, hangs: place.High > 0, dashed: true, 0xFFFFFF)),
            trial = HouseScene.Shown(place, "Trial", s => size.Draw(s, hangs: place.High > 0, dashed: false, 0xDFF58A));
        (empty.Active, trial.Active) = (false, false);
        return new("Outline") { empty, trial, new PlaceOutline { Empty = empty, Trial = trial } };
    }
}
