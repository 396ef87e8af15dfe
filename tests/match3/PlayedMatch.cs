using Match3Base.Mock;
using ZKMatch3Base;
using ZKQuorl.Flow;
using ZKQuorl.Services;

namespace Match3.Tests;

/// <summary>A whole match as the game plays it, frame by frame, with nobody watching.</summary>
sealed class PlayedMatch
{
    readonly World world = World.Current;
    readonly SceneObject scene = new("Match3");

    public readonly ZKMachinaMockImplementation Screens = new();
    public readonly TestCredits Credits;
    public readonly Match3Controller Turns;
    public readonly IMatch3BoardController Board;
    public readonly Match3Statistics Statistics;
    public readonly IEventManager Events;

    public bool CanTouch { get; private set; }

    public PlayedMatch(StageConfig stage, List<Match3StageBoosters>? preGameBoosters = null, int seed = 7, int credits = 3, IMatch3FlowController? flow = null)
    {
        Random.Seed(seed);
        Credits = new(credits);
        TestStage.Catalogue();
        Match3Services.Instance.RegisterService<IZKMachina>(Screens);
        GameServices.RegisterService<ICredits>(Credits);
        var (root, initializer) = (scene.Add<MVCRoot>(), scene.Add<Match3Initializer>());
        scene.Add<Match3BoosterController>();
        scene.Add<Match3GoalsController>();
        scene.Add<Match3BoardController>();
        scene.Live();
        root.MVCInit();
        world.Run(initializer.Init(new() { Stage = stage, StageIndex = 1, PreGameBoosters = preGameBoosters ?? [] }, flow ?? new ByPassFlowController()));

        Turns = root.GetController<Match3Controller>()!;
        Board = Turns.Match3BoardController;
        Statistics = (Match3Statistics)Turns.Match3Statistics;
        Events = Match3Services.Instance.GetService<IEventManager>()!;
        Events.AddEventListener<TouchInteractionEvent>(touch => CanTouch = touch.Enable);
        initializer.StartGame();
        Screens.TriggerRegisteredStateListeners(ZKMachinaStates.START_BANNER, StateCallback.OnExit);
    }

    /// <summary>Lets time pass until the board is still.</summary>
    public PlayedMatch Settle(int frames = 60)
    {
        for (int i = 0; i < frames; i++) world.Frame(1 / 60f);
        return this;
    }

    public void Leave()
    {
        scene.Destroy();
        Settle(1);
    }

    public PlayedMatch Swap(int x, int y, Direction direction, int frames = 60)
    {
        var target = new GridPosition(x, y) + direction;
        Turns.OnSwapPieces(PieceAt(new(x, y)), BoardUtils.IsInsideBounds(target) ? PieceAt(target) : null);
        return Settle(frames);
    }

    public PlayedMatch DoubleTap(int x, int y, int frames = 60)
    {
        Turns.OnDestroySpecialWithDoubleTap(new(x, y));
        return Settle(frames);
    }

    public PlayedMatch Use(Match3DestroyTileBooster booster, int x, int y, int frames = 60)
    {
        Turns.Match3BoosterController!.SelectInGameBooster(new Button(booster));
        Turns.OnTapPiece(PieceAt(new(x, y)));
        return Settle(frames);
    }

    Piece PieceAt(GridPosition cell) => new(cell, Board.GetPieceIdAtPosition(cell, Match3Constants.MATCHABLE_LAYER), false);

    sealed class Button(Match3BoosterBase booster) : IInGameBoosterButton
    {
        public Match3BoosterBase Booster => booster;
        public void ForceDeselect() { }
    }
}

sealed class TestCredits(int each) : ICredits
{
    readonly Dictionary<string, double> owned = Enum.GetNames<ZKCreditType>().ToDictionary(name => name, _ => (double)each);

    public double this[ZKCreditType credit] { get => owned[credit.ToString()]; set => owned[credit.ToString()] = value; }

    public event Action<string>? CreditChangedEvent;
    public event Action? Persisting { add { } remove { } }
    public IReadOnlyCollection<string> CreditKeys => owned.Keys;
    public double GetCreditValue(string creditName) => owned[creditName];
    public void AddCredits(string creditName, double value, string source) => SetCredits(creditName, owned[creditName] + value, source);
    public void SubtractCredits(string creditName, double value, string source) =>
        SetCredits(creditName, owned[creditName] >= value ? owned[creditName] - value : throw new InvalidOperationException("negative result"), source);

    public void SetCredits(string creditName, double value, string placement)
    {
        owned[creditName] = value;
        CreditChangedEvent?.Invoke(creditName);
    }

    public void ForcePersist() { }
    public void AddCredits(IReadOnlyDictionary<string, double> credits, string placement) => throw new NotSupportedException();
    public void SubtractCredits(IReadOnlyDictionary<string, double> credits, string placement) => throw new NotSupportedException();
    public bool ExchangeCredits(IReadOnlyDictionary<string, double> toSpend, IReadOnlyDictionary<string, double> toReceive, string source) => throw new NotSupportedException();
    public bool PlayerHasCredits(IReadOnlyDictionary<string, double> credits) => throw new NotSupportedException();
}
