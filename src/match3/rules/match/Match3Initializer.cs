using System.Collections;
using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>Builds one match in its scene: bus, board, goals, boosters, turn loop, and what is seen of them.</summary>
public sealed class Match3Initializer : SceneController
{
    Match3Controller? match3Controller;

    public IMatch3Spotlight? Spotlight { get; init; }
    public IBoardAnimations? AnimationController { get; init; }

    /// <summary>The match is ready to start.</summary>
    public event Action? OnInitialize;

    public override void RegisterController() => mvcRoot!.RegisterController(this);

    public IEnumerator Init(Match3SceneParams match, IMatch3FlowController flowController)
    {
        var (stage, context) = (match.Stage, match.Context);
        var events = new ZKEventManager();
        Match3Services.Instance.RegisterService<IEventManager>(events);
        var analytics = GameServices.GetService<IAnalytics>();
        Match3Services.Instance.RegisterService<IMatch3Analytics>(analytics is null ? null : new Match3Analytics(analytics));
        context.StartGameStrategy.RunBeforeMatch3Initialize(stage);
        Get<IMatch3AudioController>()?.Init();

        string graphWeights = BuildConfig.Get().DebugTools ? Match3BoardGraph.UsePlayerPrefs : Match3BoardGraph.DefaultWeights;
        var statistics = new Match3Statistics(stage, match.StageIndex, graphWeights);
        var gravity = BuildRules(mvcRoot!, stage, statistics, context.BonusStrategy, events);
        mvcRoot!.GetController<Match3BoosterController>()?.Init(statistics, match, Spotlight);

        var sceneView = Get<IMatch3SceneView>();
        sceneView?.Init(stage.GetNumberOfMoves(), statistics);
        match3Controller = mvcRoot.GetController<Match3Controller>()!;
        match3Controller.Init(match, flowController, statistics, gravity, Spotlight, sceneView);

        if (match3Controller.Match3BoardController.GetMatch3BoardView() is { } view) yield return Show(view, gravity, match3Controller);
        OnInitialize?.Invoke();
    }

    /// <summary>Board, goals, spawning and gravity of one match, for the controllers of this root.</summary>
    internal static GravityController BuildRules(MVCRoot root, IStageConfig stage, IMatch3Statistics statistics, IBonus? bonus, IEventManager events)
    {
        var board = root.GetController<IMatch3BoardController>()!;
        var goals = root.GetController<Match3GoalsController>()!;
        var mode = PowerUpModeLoader.Load();
        var growing = new ObstacleFixedGrowingTracker(board, goals, MATCHABLE_LAYER);
        board.Init(PieceConfig.Match3Pieces, stage, statistics, mode, growing, events);
        goals.Init(stage, board, statistics, bonus);
        growing.Init();

        var spawnerManager = new SpawnerManager();
        spawnerManager.Init(board);
        spawnerManager.SetGoalsManager(goals);
        return new(board, goals, spawnerManager, statistics);
    }

    IEnumerator Show(IMatch3BoardView view, GravityController gravity, Match3Controller turns)
    {
        var board = turns.Match3BoardController;
        if (AnimationController is { } animations)
        {
            animations.OnFinishBoardAnimations += turns.OnFinishBoardAnimations;
            animations.Init(board, view, new Match3BoardInfoStrategy(turns, board, gravity));
        }
        yield return view.Init(board, AnimationController);
        // Only now: no move may start before every piece can be seen.
        view.OnPieceTapped += turns.OnTapPiece;
        view.OnSwapPieces += turns.OnSwapPieces;
        view.OnDestroySpecialWithDoubleTap += turns.OnDestroySpecialWithDoubleTap;
        Match3Services.Instance.GetService<IEventManager>()!.DispatchEvent(new Match3StageLoadedEvent(turns.StageConfig, view));
    }

    /// <summary>Nothing hides the board any more.</summary>
    public void StartGame() => match3Controller!.StartGame();

    protected override void OnDestroyed() => match3Controller?.Destroy();
}
