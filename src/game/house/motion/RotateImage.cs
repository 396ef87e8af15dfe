namespace Lunvik.House;

/// <summary>Turns its object a little further with each frame.</summary>
public sealed class RotateImage : Component
{
    /// <summary>In degrees a frame.</summary>
    public float RotateSpeed { get; init; } = 1;

    protected override void OnUpdate() => Object.LocalAngles -= new System.Numerics.Vector3(0, 0, RotateSpeed);
}
