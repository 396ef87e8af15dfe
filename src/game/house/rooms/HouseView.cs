namespace Lunvik.House;

/// <summary>A house in the scene: what the camera has to know of it.</summary>
public sealed class HouseView : Component
{
    /// <summary>So far from its middle the camera may go.</summary>
    public float ViewSafeRadius { get; init; }

    /// <summary>How the camera stands when the house is opened, in degrees.</summary>
    public float InitialRotation { get; init; }

    /// <summary>Half the height from which all of the house is seen: as it opens, and from every side.</summary>
    public float HalfHeight { get; init; } = 5;
    public float Farthest { get; init; } = 8;

    public SceneObject? Door { get; init; }
}
