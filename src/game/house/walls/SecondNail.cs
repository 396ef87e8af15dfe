using System.Numerics;

namespace Lunvik.House;

/// <summary>Hangs a picture somewhere else while its wall is down.</summary>
public sealed class SecondNail : Component
{
    (Vector3 At, Quaternion Turn) first, second;

    public required CastShadow Wall { get; init; }
    public required SceneObject Other { get; init; }

    protected override void OnCreated()
    {
        (first, second) = ((Object.LocalPosition, Object.LocalRotation), (Other.LocalPosition, Other.LocalRotation));
        Wall.OnChangeState += Hang;
    }

    void Hang(bool isWallDown) => (Object.LocalPosition, Object.LocalRotation) = isWallDown ? second : first;

    protected override void OnDestroyed() => Wall.OnChangeState -= Hang;
}
