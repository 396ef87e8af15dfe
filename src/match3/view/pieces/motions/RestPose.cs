using System.Numerics;

namespace Match3Base;

/// <summary>How the parts of a piece lie when nothing moves them. Every motion starts from there, and so does a piece out of the pool.</summary>
sealed class RestPose(params SceneObject[] parts) : Component
{
    readonly (SceneObject Part, Vector3 Position, bool IsShown, SpriteRenderer? Picture)[] poses = [.. parts.Select(static part => (part, part.LocalPosition, part.Active, part.Get<SpriteRenderer>()))];

    /// <summary>Nothing casts it any more when the piece goes.</summary>
    public SceneObject? Shadow { get; init; }

    public void Take(bool isGoing = false)
    {
        if (Shadow is not null) Shadow.Active = !isGoing;
        foreach (var (part, position, isShown, picture) in poses)
        {
            part.LocalPosition = position;
            part.LocalAngles = default;
            part.LocalScale = Vector3.One;
            part.Active = isShown;
            if (picture is not null) (picture.Tint, picture.Flash) = (Colour.White, Colour.Clear);
        }
    }

    protected override void OnCreated()
    {
        // What a motion shows for an instant can't wait until it is painted.
        foreach (var (part, _, _, picture) in poses)
            if (!part.ActiveInTree) picture?.Prepare();
    }

    protected override void OnEnabled() => Take();
}
