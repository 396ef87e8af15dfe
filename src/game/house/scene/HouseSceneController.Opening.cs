using System.Collections;
using Lunvik.General.Collection;

namespace Lunvik.House;

/// <summary>From an empty scene to a house that can be lived in.</summary>
public sealed partial class HouseSceneController
{
    /// <param name="defaultRotation">As the house is first seen, and not as it was left.</param>
    public IEnumerator Init(string houseId, bool defaultRotation)
    {
        instance.Value = this;
        var house = HouseCatalog.Instance.GetHouse(houseId)!;
        string decorations = house.AssetBundle.Replace(LunvikConstants.DLC_SCENE_SUFFIX, "") + LunvikConstants.DLC_DECORATION_SUFFIX;
        var furniture = BundleResources.LoadBundleAsync(decorations);
        yield return BundleResources.LoadScene(house.AssetBundle, house.SceneName, LoadSceneMode.Additive);
        yield return furniture;
        yield return Wait.EndOfFrame;
        bundlesToUnload.AddRange([house.AssetBundle, decorations]);
        Open(house, Scenes.Find<HouseView>()!, defaultRotation);
    }

    void Open(HouseConfig house, HouseView view, bool defaultRotation)
    {
        cameraInput.Init(view);
        if (defaultRotation)
        {
            PivotCamera.InitPivotCamera(view.InitialRotation);
            cameraInput.ShowAll();
        }
        houseController = new(new() { houseConfig = house }, view, gameStatus, eventManager, Flow);
        gameStatus.PlayerSystem.SetLastHouseVisited(house.Id);
        EnterEditMode();
        houseId = house.Id;
        if (Houses.ShouldShowMasteredCinematic(houseId)) CelebrateAfterAll();
        else RunNextOnBoardingStepIfAvailable();
        ActivateViewModeBGMLoop(false);
        cameraRayCast.Setup();
        SettleWalls();
        eventManager.AddEventListener<UnlockRoomEvent>(OnUnlockRoomEvent);
        eventManager.AddEventListener<ShowEquippedDecorationsEvent>(ShowEquippedDecoration);
        eventManager.AddEventListener<SetCinematicEvent>(SetCinematicMode);
        eventManager.AddEventListener<FinishSlotInteractionEvent>(OnFinishSlotInteractionEvent);
        foreach (var room in Houses.GetIncompleteRoomPresentations()) houseController.PresentIncompleteRoom(room.RoomId);
        if (GameServices.GetService<ICollectionCatalogModel>() is { } sets) sets.Rebuild(houseId);
        else GameServices.RegisterService<ICollectionCatalogModel>(new CollectionCatalogModel(houseId));
        Scenes.Find<UIOpenCollectionSetCatalog>(inactive: true)?.ShowGifts();
        OfferWhatIsNew();
    }

    /// <summary>Lets the walls that hide a room be down before anybody sees the house.</summary>
    static void SettleWalls()
    {
        Scenes.All<CastShadow>().ForEach(static w => w.CheckRay());
        Scenes.All<WallHider>().ForEach(static w => w.Settle());
    }

    void UnsubscribeListeners()
    {
        StopListeningToFlow();
        eventManager.RemoveEventListener<UnlockRoomEvent>(OnUnlockRoomEvent);
        eventManager.RemoveEventListener<ShowEquippedDecorationsEvent>(ShowEquippedDecoration);
        eventManager.RemoveEventListener<SetCinematicEvent>(SetCinematicMode);
        eventManager.RemoveEventListener<FinishSlotInteractionEvent>(OnFinishSlotInteractionEvent);
        eventManager.RemoveEventListener<OnCinematicExitEvent>(OnCinematicExit);
    }
}
