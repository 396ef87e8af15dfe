using System.Numerics;
using ZKQuorl;

namespace Lunvik.House;

/// <summary>Which house to open. Without one: the last, seen as it was left.</summary>
public sealed class HouseSceneParams : ZKMachinaLoadSceneParams
{
    public string? HouseId { get; set; }
}

/// <summary>How the player left the house.</summary>
public readonly record struct HouseSceneState(string? HouseId, Vector3 CameraPivotPosition, float CameraSize, float CameraRotation);

/// <summary>The screen of the house.</summary>
public sealed class HouseSceneLoadScreen : ZKMachinaLoadScene
{
    static readonly PerWorld<HouseSceneState> houseState = new(static () => default);

    public static HouseSceneState HouseState { get => houseState.Value; set => houseState.Value = value; }
}
