using Lunvik.General.Collection;
using static ZKQuorl.Flow.ZKMachinaStates;

namespace Lunvik.House;

/// <summary>The open house: owns its rules, and reacts to every screen that comes and goes over it.</summary>
public sealed partial class HouseSceneController : Component, IEditMode, IDisposable
{
    const string Music = "mus_house_layer_base_loop";

    static readonly PerWorld<HouseSceneController?> instance = new(static () => null);

    readonly GameStatus gameStatus = GameStatus.Instance;
    readonly IEventManager eventManager = GameServices.GetService<IEventManager>()!;
    readonly List<string> bundlesToUnload = [];
    ITriggerableActionController? triggerableActions;
    HouseController? houseController;
    string houseId = "";
    bool inEditMode;

    public required CameraInput cameraInput { get; init; }
    public required CameraRayCast cameraRayCast { get; init; }
    public float editModeMixerSnapshotTransitionTime { get; init; } = 1;

    /// <summary>Whether the player comes back to decorate, or to look.</summary>
    public bool PreviousEditModeState { get; private set; }

    static ZKMachina Flow => ZKMachina.Instance;
    static HouseEditModeButton? ModeButton => Scenes.Find<HouseEditModeButton>(inactive: true);
    IHouseSystem Houses => gameStatus.ProgressionSystem.houseSystem;
    IOnboardingSystem Onboarding => gameStatus.OnboardingSystem;

    /// <summary>None while no house is open.</summary>
    public static HouseSceneController? GetInstance() => instance.Value.Exists() ? instance.Value : instance.Value = Scenes.Find<HouseSceneController>();

    public HouseConfig? GetCurrentHouse() => houseController?.HouseConfig;
    public HouseController? GetCurrentHouseController() => houseController;
    public RoomConfig? GetCurrentRoom() => houseController?.CurrentRoomConfig;

    protected override void OnCreated()
    {
        foreach (string skins in (string[])["RewardsSkinConfig", "DefaultSkinConfig"]) SkinManager.instance.ActivateSkinGroup(skins);
        eventManager.AddEventListener<Match3StageEvent>(UpdateMatch3Button);
        triggerableActions = new TriggerableActionController(Flow, gameStatus.ProgressionSystem.match3System, gameStatus.ProgressionSystem.GameProgression);
    }

    protected override void OnStarted()
    {
        UpdateMatch3Button(null);
        PlayButton?.OnClickPregame += OnClickPregameButton;
        ModeButton?.OnClickEditMode += OnClickEditMode;
        SubscribeListeners();
        Object.Add(new SceneMusic { Key = Music });
    }

    protected override void OnDisabled()
    {
        UnsubscribeListeners();
        PlayButton?.OnClickPregame -= OnClickPregameButton;
        ModeButton?.OnClickEditMode -= OnClickEditMode;
        bundlesToUnload.ForEach(BundleResources.UnloadBundle);
        bundlesToUnload.Clear();
    }

    protected override void OnDestroyed()
    {
        Dispose();
        StopOffering();
        triggerableActions?.Dispose();
        ZKApp.InstanceManager.ClearAllPools();
        eventManager.RemoveEventListener<Match3StageEvent>(UpdateMatch3Button);
        if (instance.Value == this) instance.Value = null;
    }

    public void Dispose()
    {
        houseController?.Dispose();
        houseController = null;
        GameServices.GetService<ICollectionCatalogModel>()?.Dispose();
    }

    public void EnterEditMode()
    {
        if (inEditMode) return;
        PreviousEditModeState = true;
        // The catalogue ends after the praise has begun. The praise, and whatever follows at once, is seen without pins: they would come only to go again.
        if (Flow.GetCurrentState() is FEEDBACK or ROOM_RENOVATION || Flow.NextAfter(HOUSE) is DIALOG or DIALOG_ONBOARD_HOUSE or CINEMATIC or ROOM_PRESENTATION or ROOM_CONCLUSION or ROOM_UNLOCK_FEEDBACK) return;
        inEditMode = true;
        ModeButton?.ShowMode(isLooking: false);
        houseController?.EnterEditMode();
    }

    public void ExitEditMode()
    {
        if (!inEditMode) return;
        inEditMode = false;
        houseController?.ExitEditMode();
    }

    public void ChangeSlotVisibility(bool visible) => houseController?.ChangeSlotVisibility(visible);

    public void ExitEditMode(bool changeSFX)
    {
        ExitEditMode();
        if (changeSFX) ActivateViewModeBGMLoop(true);
    }

    public void ActivateViewModeBGMLoop(bool activate) =>
        ZKApp.Audio.TransitionToSnapshot(activate ? "Map_View_Mode" : "Map_Edit_Mode", editModeMixerSnapshotTransitionTime);

    /// <summary>Without pins, to look at what has been done; and back.</summary>
    public void OnClickEditMode()
    {
        ZKApp.Audio.PlaySound(inEditMode ? "sfx_customization_mode_enter_view" : "sfx_customization_mode_enter_customization");
        if (inEditMode)
        {
            ExitEditMode();
            ModeButton?.ShowMode(isLooking: true);
        }
        else EnterEditMode();
        ActivateViewModeBGMLoop(!inEditMode);
    }
}
