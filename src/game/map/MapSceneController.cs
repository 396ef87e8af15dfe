using Lunvik.Catalogue;
using Lunvik.House;
using Lunvik.Levels;
using static Lunvik.House.OnboardingIntroSteps;
using static ZKQuorl.Flow.ZKMachinaStates;

namespace Lunvik.Map;

/// <summary>Brings the player to the latest house, tells its story on the first visit, and leads a new player to the door.</summary>
public sealed class MapSceneController : Component
{
    readonly GameStatus gameStatus = GameStatus.Instance;
    readonly IEventManager eventManager = GameServices.GetService<IEventManager>()!;
    ZKBackKeyAction backKey = null!;
    bool isOnboarding, shouldShowComic;
    string currentHouseId = "";
    HouseCellView? currentHouseCell;

    public required SceneObject backButton { get; init; }
    public required HousePregameButton playButton { get; init; }
    public required MapScrollController mapScrollController { get; init; }

    static ZKMachina Flow => ZKMachina.Instance;
    IHouseSystem Houses => gameStatus.ProgressionSystem.houseSystem;

    protected override void OnCreated() => SkinManager.instance.ActivateSkinGroup("MapSkinGroup");

    protected override void OnStarted()
    {
        currentHouseId = Houses.GetLastUnlockedHouse();
        var lastVisitedHouseId = gameStatus.PlayerSystem.GetLastHouseVisited();
        isOnboarding = gameStatus.OnboardingSystem.IsMapOnboarding();
        shouldShowComic = !Houses.WasHouseIntroComicSeen(currentHouseId);
        currentHouseCell = mapScrollController.GetHouseCellView(currentHouseId);
        if (currentHouseCell is not null) Run(mapScrollController.SnapToCell(currentHouseCell.scrollCell));
        if (isOnboarding || shouldShowComic) mapScrollController.Lock();
        mapScrollController.SetAllHousesAccessEnabled(!shouldShowComic);
        ShowWaysBack(!isOnboarding && !shouldShowComic && !string.IsNullOrEmpty(lastVisitedHouseId));
        gameStatus.PlayerSystem.SetLastHouseVisited(null);
        Flow.AddStateListener(MAP, StateCallback.OnEnter, OnEnterMapScene);
        Flow.AddStateListener(NOT_ENOUGH_CURRENCY, StateCallback.OnWillEnter, OnOpenNotEnoughIdeas);
        eventManager.AddEventListener<OnboardingProgressEvent>(HandleOnboardingProgress);
        if (shouldShowComic) ShowComic(currentHouseId);
    }

    protected override void OnDestroyed()
    {
        Flow.RemoveStateListener(MAP, StateCallback.OnEnter, OnEnterMapScene);
        Flow.RemoveStateListener(NOT_ENOUGH_CURRENCY, StateCallback.OnWillEnter, OnOpenNotEnoughIdeas);
        ZKBackKeyManager.Instance.RemoveAction(backKey);
        eventManager.RemoveEventListener<OnboardingProgressEvent>(HandleOnboardingProgress);
    }

    protected override void OnLateUpdate() => mapScrollController.GiveWayTo(backButton, playButton.Object);

    /// <summary>Who has been in no house yet can neither go back to one nor play for it.</summary>
    void ShowWaysBack(bool isShown)
    {
        backButton.Active = playButton.Object.Active = isShown;
        backButton.Get<Button>()!.Clicked += HandleMapBackKey;
        var levels = gameStatus.ProgressionSystem.match3System;
        playButton.SetButtonState(levels.IsCurrentMatch3LevelAvailable());
        playButton.SetMatch3LevelText(levels.GetMatch3Level() + 1);
        playButton.OnClickPregame += OpenNextLevel;
    }

    void OpenNextLevel() => new NextLevel(gameStatus).Open(Flow);

    void OnOpenNotEnoughIdeas(ZKMachinaScreenBase? screen)
    {
        if (screen is not Match3NotEnoughCoinView popup) return;
        bool canPlay = playButton.Object.Active;
        if (!canPlay) popup.CallToActionButton.Object.GetInChildren<LocalisedText>()!.Term = "ok";
        popup.OnClosePopup += plays =>
        {
            if (plays && canPlay) OpenNextLevel();
            else Flow.DispatchTrigger(ZKMachinaTriggers.BackKey);
        };
    }

    void OnEnterMapScene(ZKMachinaScreenBase? screen)
    {
        ZKBackKeyManager.Instance.PushAction(backKey = new(HandleMapBackKey, shouldPopAutomatically: false));
        if (isOnboarding && !shouldShowComic) SetHouseOnboardingArrowEnable(true);
    }

    /// <summary>During the introduction only the door leads into the house: its lessons begin there.</summary>
    void HandleMapBackKey()
    {
        if (backButton.Active) Flow.DispatchTrigger(ZKMachinaTriggers.BackKey);
    }

    void ShowComic(string houseId) => Flow.ScheduleTrigger(MAP, ZKMachinaTriggers.Introduction, new TimelineScreenParams
    {
        SceneName = $"ComicIntroHouse{int.Parse(houseId):00}", BundleName = "introduction", ZkMachinaState = INTRODUCTION,
        AfterTimelineCallback = OnComicFinish, SkipButtonCallback = OnComicFinish, NarrativeOrder = Houses.GetNextHouseNarrativeCounterAndSave(houseId),
    });

    void OnComicFinish()
    {
        shouldShowComic = false;
        gameStatus.OnboardingSystem.OnComicFinish(currentHouseId);
        Houses.SetHouseIntroComicSeen(currentHouseId);
        SetHouseOnboardingArrowEnable(true);
        mapScrollController.SetAllHousesAccessEnabled(true);
        // If the new house can't be fetched, the player goes on in another one.
        if (!isOnboarding) mapScrollController.Unlock();
        Flow.DispatchTrigger(ZKMachinaTriggers.Map);
    }

    void HandleOnboardingProgress(OnboardingProgressEvent? progress)
    {
        if (progress?.CurrentStep is null
            or INTRO_MAP_HOUSE_BUTTON_0 or INTRO_MAP_HOUSE_BUTTON_1
            or INTRO_MAP_HOUSE2_BUTTON_0 or INTRO_MAP_HOUSE2_BUTTON_1) return;
        mapScrollController.Unlock();
        SetHouseOnboardingArrowEnable(false);
    }

    void SetHouseOnboardingArrowEnable(bool enable) => currentHouseCell?.SetOnboardingArrowEnabled(enable);
}
