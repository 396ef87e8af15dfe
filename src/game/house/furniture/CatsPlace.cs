namespace Lunvik.House.Furniture;

/// <summary>The cat came with the house, and there is only one: it sleeps on what came last.</summary>
sealed class CatsPlace : Component
{
    static readonly PerWorld<List<CatsPlace>> all = new(static () => []);

    public required SceneObject Cat { get; init; }

    protected override void OnEnabled()
    {
        // In pictures of finished houses most are empty for good.
        if (Cat.Exists()) all.Value.Add(this);
        Settle();
    }

    protected override void OnDisabled()
    {
        all.Value.Remove(this);
        Settle();
    }

    /// <summary>In a picture, nobody comes and goes.</summary>
    public static void LeaveOne(SceneObject house)
    {
        foreach (var place in house.AllInChildren<CatsPlace>().SkipLast(1)) place.Cat.DestroyNow();
    }

    static void Settle()
    {
        foreach (var place in all.Value) place.Cat.Active = place == all.Value[^1];
    }
}
