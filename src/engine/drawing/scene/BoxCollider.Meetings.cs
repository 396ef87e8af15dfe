namespace Engine;

public sealed partial class BoxCollider
{
    readonly List<BoxCollider> within = [];

    /// <summary>Another box has come into this one, is still there in a later frame, or has left it.</summary>
    public event Action<BoxCollider>? Entered, Stayed, Left;

    bool HasListeners => Entered is not null || Stayed is not null || Left is not null;

    /// <summary>Once a frame, when everything has moved.</summary>
    internal static void ReportMeetings(World world)
    {
        for (int i = 0; i < world.Colliders.Count; i++)
            if (world.Colliders[i].HasListeners) world.Colliders[i].Report(world.Colliders);
    }

    void Report(List<BoxCollider> all)
    {
        var bounds = Bounds;
        for (int i = within.Count - 1; i >= 0; i--)
        {
            var other = within[i];
            if (all.Contains(other) && bounds.Meets(other.Bounds)) Tell(Stayed, other);
            else
            {
                within.RemoveAt(i);
                Tell(Left, other);
            }
        }
        for (int i = 0; i < all.Count; i++)
        {
            var other = all[i];
            if (other == this || within.Contains(other) || !bounds.Meets(other.Bounds)) continue;
            within.Add(other);
            Tell(Entered, other);
        }
    }

    void Tell(Action<BoxCollider>? handler, BoxCollider other)
    {
        if (handler is not null) Guard.Call(handler, other, this);
    }
}
