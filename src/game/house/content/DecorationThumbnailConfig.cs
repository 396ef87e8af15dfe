using System.Numerics;

namespace Lunvik.House;

/// <summary>How a model stands in its small picture.</summary>
public sealed class DecorationThumbnailConfig : Asset
{
    static readonly Vector3 turned = new(0, -180, 0);

    public Vector3 Position;
    public float Scale = 1;
    public Vector3 Rotation = turned;

    public void Pose(SceneObject model)
    {
        (model.LocalPosition, model.LocalAngles) = (Position, Rotation);
        model.LocalScale *= Scale;
    }

    public bool IsDefault() => Position == default && Scale == 1 && Rotation == turned;
}
