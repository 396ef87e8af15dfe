namespace Lunvik.House.Plans;

/// <summary>Finished rooms and houses for pictures, with things that go well together. Walls stand where they hide nothing.</summary>
static class FinishedHouse
{
    [Templates]
    static IEnumerable<Template> All()
    {
        foreach (string id in (string[])["1", "2", "3"])
        {
            yield return new("Houses/Finished/" + id, () => House(id));
        }
    }

    static SceneObject House(string id)
    {
        var plan = HouseScene.Plan(id);
        return new("House");
    }
}
