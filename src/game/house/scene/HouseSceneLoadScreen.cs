using System.Collections;
using System.Numerics;
using Lunvik.HUD;
using Match3Base;

namespace Lunvik.House;

/// <summary>Which house to open; without one it is the last, seen as it was left.</summary>
public sealed class HouseSceneParams : ZKMachinaLoadSceneParams
{
    /// <summary>The curtain opens as soon as the house is there.</summary>
    public HouseSceneParams() => (SceneName, MinimumLoadTime) = ("HouseScene", 0);

    public string? HouseId { get; set; }
}

/// <summary>How the player left the house. The camera's size is the part of all that was seen.</summary>
public readonly record struct HouseSceneState(string? HouseId, Vector3 CameraPivotPosition, float CameraSize, float CameraRotation);

/// <summary>Opens a house behind the curtain.</summary>
public sealed class HouseSceneLoadScreen : ZKMachinaLoadScene
{
    const string FirstHouse = "1";

    static readonly PerWorld<HouseSceneState> houseState = new(static () => default);

    public static HouseSceneState HouseState { get => houseState.Value; set => houseState.Value = value; }

    public override void Initialize()
    {
        ScreenParams ??= new HouseSceneParams();
        base.Initialize();
    }

    protected override void OnStarted() => Flow.AddStateListener(ZKMachinaStates.HOUSE, StateCallback.OnWillExit, SaveCamera);

    protected override void OnDestroyed()
    {
        Flow.RemoveStateListener(ZKMachinaStates.HOUSE, StateCallback.OnWillExit, SaveCamera);
        base.OnDestroyed();
    }

    // While pictures of all screens are taken, another scene stands in its place.
    static void SaveCamera(ZKMachinaScreenBase? house)
    {
        if (Scenes.Find<PivotCamera>() is not null) PivotCamera.SavePivotCameraState();
    }

    protected override IEnumerator OnLoadScene()
    {
        yield return base.OnLoadScene();
        yield return InitializeHouse(Scenes.Find<HouseSceneController>()!);
        Scenes.Find<GameHUD>()?.GiveWay();
        // Seen while it's still being built and lit, the house would come in pieces.
        yield return Wait.Until(static () => World.Current.IsLit);
    }

    IEnumerator InitializeHouse(HouseSceneController house)
    {
        string? wanted = (loadSceneParams as HouseSceneParams)?.HouseId;
        bool isAsLeft = string.IsNullOrEmpty(wanted) && HouseState.HouseId is not null;
        if (isAsLeft) PivotCamera.LoadPivotCameraState();
        else HouseState = new() { HouseId = string.IsNullOrEmpty(wanted) ? GameStatus.Instance.PlayerSystem.GetLastHouseVisited() ?? FirstHouse : wanted };
        return house.Init(HouseState.HouseId!, defaultRotation: !isAsLeft);
    }

    [Template("Screens/House")]
    static SceneObject Build()
    {
        var curtain = GardenCurtain.Make();
        return new SceneObject("House") { Rect.Filling(), curtain }.With(_ => new HouseSceneLoadScreen { LoadingAnimation = curtain.Get<GardenCurtain>(), UsesDefaultModal = false });
    }
}
