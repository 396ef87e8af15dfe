using ZKMatch3Base;

namespace Match3.Tests;

/// <summary>A whole match as the game plays it, frame by frame, with nobody watching.</summary>
sealed class TestMatch : IMatch3Screens
{
    readonly World world = World.Current;
    readonly Dictionary<string, Action> entered = [], left = [];

    public readonly Match3Controller Turns;
    public readonly IMatch3BoardController Board;
    public readonly Match3Statistics Statistics;
    public readonly IEventManager Events;
    public readonly TestCredits Credits = new();

    /// <summary>Triggers and sounds, in their order.</summary>
    public readonly List<string> Screens = [];
    public object? LastParameters { get; private set; }

    public bool CanTouch { get; private set; }

    public TestMatch(StageConfig stage, Match3Context? context = null, params List<Match3StageBoosters> preGameBoosters)
    {
        TestStage.Catalogue();
        Match3Services.Instance.RegisterService<IMatch3Screens>(this);
        GameServices.RegisterService<ICredits>(Credits);
        var scene = new SceneObject("Match3");
        var (root, initializer) = (scene.Add<MVCRoot>(), scene.Add<Match3Initializer>());
        scene.Add<Match3BoosterController>();
        scene.Add<Match3GoalsController>();
        scene.Add<Match3BoardController>();
        scene.Live();
        root.MVCInit();
        world.Run(initializer.Init(new() { Stage = stage, StageIndex = 1, Context = context ?? new(), PreGameBoosters = preGameBoosters }, new Match3Base.Mock.ByPassFlowController()));
        Turns = root.GetController<Match3Controller>()!;
        Board = Turns.Match3BoardController;
        Statistics = (Match3Statistics)Turns.Match3Statistics;
        Events = Match3Services.Instance.GetService<IEventManager>()!;
        Events.AddEventListener<TouchInteractionEvent>(touch => CanTouch = touch.Enable);
        initializer.StartGame();
        Leave("START_BANNER");
    }

    /// <summary>Lets frames pass until the board is still.</summary>
    public TestMatch Settle(int frames = 60)
    {
        for (int i = 0; i < frames; i++) world.Frame(1 / 60f);
        return this;
    }

    public TestMatch Swap(int x, int y, Direction direction)
    {
        Turns.OnSwapPieces(PieceAt(new(x, y)), PieceAt(new GridPosition(x, y) + direction));
        return Settle();
    }

    public TestMatch DoubleTap(int x, int y)
    {
        Turns.OnDestroySpecialWithDoubleTap(new(x, y));
        return Settle();
    }

    public TestMatch Use(DestructionBoosterType booster, int x, int y)
    {
        Turns.Match3BoosterController!.SelectInGameBooster(new Button(booster));
        Turns.OnTapPiece(PieceAt(new(x, y)));
        return Settle();
    }

    Piece PieceAt(GridPosition cell) => new(cell, Board.GetPieceIdAtPosition(cell, Match3Constants.MATCHABLE_LAYER), false);

    public int Collected(int pieceId) => Statistics.GetNumberOfCollectedPieces(pieceId);

    public void Enter(string state) => Answer(entered, state);
    public void Leave(string state) => Answer(left, state);

    static void Answer(Dictionary<string, Action> waiting, string state)
    {
        if (waiting.Remove(state, out var then)) then();
    }

    void IMatch3Screens.Dispatch(string trigger, object? parameters) => (Screens, LastParameters) .Screens.Add(trigger);
    void IMatch3Screens.Schedule(string trigger, object? parameters) => Screens.Add(trigger);
    void IMatch3Screens.WhenEntered(string state, Action then) => entered[state] = then;
    void IMatch3Screens.WhenLeft(string state, Action then) => left[state] = then;
    void IMatch3Screens.PlaySound(string name) => Screens.Add(name);

    sealed class Button(DestructionBoosterType kind) : IInGameBoosterButton
    {
        public Match3BoosterBase Booster => Boosters.InGame(kind);
        public void ForceDeselect() { }
    }
}

sealed class TestCredits : ICredits
{
    public readonly Dictionary<string, double> Owned = Enum.GetNames<ZKCreditType>().ToDictionary(name => name, _ => 10.0);

    public double GetCreditValue(string creditName) => Owned[creditName];
    public void AddCredits(string creditName, double value, string source) => Owned[creditName] += value;
    public void SubtractCredits(string creditName, double value, string source) => Owned[creditName] -= value;
}

static class Boosters
{
    static T Find<T>(string name) where T : Match3BoosterBase => Resources.Load<T>("boosters/" + name)!;
    public static Match3DestroyTileBooster InGame(DestructionBoosterType kind) => null!;
}
