using ZKMatch3Base;
using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>Keeps the booster the player has selected, pays for boosters, and puts those chosen before the level on the board.</summary>
public sealed class Match3BoosterController : SceneController
{
    const string BOOSTER_CONTROLLER_SINK = "booster_controller", OfferSource = "OutOfMovesBonus";

    IMatch3BoardController board = null!;
    IEventManager events = null!;
    ICanSelectBooster? canSelectBooster;
    List<Match3StageBoosters> preGameBoosters = [];
    Action? placed;
    int runningEffects;

    public IReadOnlyList<IBoosterView> BoosterViews { get; init; } = [];

    public IInGameBoosterButton? InGameSelectedBooster { get; private set; }

    static ICredits? Credits => GameServices.GetService<ICredits>();
    static bool Owns(Match3BoosterBase booster) => Credits?.GetCreditValue(booster.Credit.ToString()) >= 1;

    public override void RegisterController() => mvcRoot!.RegisterController(this);

    public void Init(IMatch3Statistics statistics, Match3SceneParams match, ICanSelectBooster? canSelectBooster)
    {
        this.canSelectBooster = canSelectBooster;
        board = mvcRoot!.GetController<IMatch3BoardController>()!;
        events = Match3Services.Instance.GetService<IEventManager>()!;
        events.AddEventListener<OnGiveUpOpened>(DeselectInGameBooster);
        // A tool can still be taken while the last goal flies to its counter.
        events.AddEventListener<OnWinningGameEvent>(_ => Deselect());
        statistics.InitOutOfMovesUsed();
        preGameBoosters = match.PreGameBoosters;
        foreach (var view in BoosterViews) view.Init(this, match.Context, canSelectBooster);
    }

    public void SelectInGameBooster(IInGameBoosterButton boosterButton)
    {
        InGameSelectedBooster = boosterButton;
        if (!Owns(boosterButton.Booster)) return;
        if (boosterButton.Booster is Match3DestroyTileBooster { BoosterDestructionBoosterType: DestructionBoosterType.SIMILAR })
            ZKApp.Audio.PlaySound("sfx_ingame_boosters_remove_equal_activate");
        events.DispatchEvent(new Match3OnSelectInGameBoosterEvent { InGameBoosterButton = boosterButton });
    }

    public void UnselectInGameBooster()
    {
        InGameSelectedBooster = null;
        events.DispatchEvent(new Match3OnSelectInGameBoosterEvent());
    }

    void DeselectInGameBooster(OnGiveUpOpened _)
    {
        // A lesson that waits for its use wouldn't let the player take it again.
        if (InGameSelectedBooster is { } selected && canSelectBooster?.CanSelectBooster(selected.Booster) != false) Deselect();
    }

    void Deselect()
    {
        InGameSelectedBooster?.ForceDeselect();
        InGameSelectedBooster = null;
    }

    /// <summary>The booster that a tap on the board uses; none is selected, or the player has none left.</summary>
    public Match3DestroyTileBooster? BoosterInHand =>
        InGameSelectedBooster?.Booster is Match3DestroyTileBooster booster && Owns(booster) ? booster : null;

    /// <summary>The selected booster was used.</summary>
    public void ActivateInGameBooster(Match3DestroyTileBooster booster)
    {
        Credits?.SubtractCredits(booster.Credit.ToString(), 1, BOOSTER_CONTROLLER_SINK);
        Deselect();
    }

    /// <summary>Puts the boosters chosen before the level on the board, and calls back when they have arrived.</summary>
    public void InitStageBoosters(Action onComplete) => Place(preGameBoosters, isPaid: true, onComplete);

    /// <summary>Grants what came with an offer, then its moves.</summary>
    public void ActivateEndGameBooster(OutOfMovesBonusItem offer)
    {
        foreach (var booster in offer.BoostersToGive.OfType<Match3DestroyTileBooster>())
            Credits?.AddCredits(booster.Credit.ToString(), 1, OfferSource);
        Place([.. offer.BoostersToGive.OfType<Match3StageBoosters>()], isPaid: false,
            () => events.DispatchEvent(new ActivateEndGameBoosterEvent { OutOfMovesBonus = offer }));
    }

    /// <summary>Puts them on a board that nobody sees, where nothing is paid.</summary>
    internal static void PlaceAtOnce(IMatch3BoardController board, IEnumerable<Match3StageBoosters> boosters)
    {
        var placing = new Match3BoosterController { board = board };
        foreach (var booster in boosters) placing.TryPlace(booster);
    }

    // The action runs once, also where the next boosters come while these still fly.
    void Place(List<Match3StageBoosters> boosters, bool isPaid, Action then)
    {
        placed += then;
        runningEffects++;
        foreach (var booster in boosters) Place(booster, isPaid);
        EndEffect();
    }

    void EndEffect()
    {
        if (--runningEffects > 0) return;
        var then = placed;
        placed = null;
        then?.Invoke();
    }

    void Place(Match3StageBoosters booster, bool isPaid)
    {
        if (isPaid && !Owns(booster)) Log.Warning($"{booster.Name} was chosen, but the player has none", this);
        else if (!TryPlace(booster)) Log.Error($"Could not add {NameOf(booster.StageBooster)} pregame booster on the board.");
        else if (isPaid) Credits?.SubtractCredits(booster.Credit.ToString(), 1, BOOSTER_CONTROLLER_SINK);
        events.DispatchEvent(new ActivateStageBoostersEvent { BoosterCredit = booster.Credit });
    }

    static string NameOf(StageBoosterType kind) => kind switch
    {
        StageBoosterType.START_WITH_DOUBLE_LINE_PIECES => "Double Line",
        StageBoosterType.START_WITH_DOUBLE_AREA_PIECES => "Double Area",
        _ => "Similar Area",
    };

    static DestroyMethod[] PiecesOf(StageBoosterType kind) => kind switch
    {
        StageBoosterType.START_WITH_DOUBLE_LINE_PIECES => [DestroyMethod.Column, DestroyMethod.Row],
        StageBoosterType.START_WITH_DOUBLE_AREA_PIECES => [DestroyMethod.Area, DestroyMethod.Area],
        _ => [DestroyMethod.Rainbow, DestroyMethod.Area],
    };

    /// <summary>All pieces of a booster or none.</summary>
    bool TryPlace(Match3StageBoosters booster)
    {
        var methods = PiecesOf(booster.StageBooster);
        var cells = GetPregameBoosterPositions(methods.Length);
        if (cells.Count < methods.Length) return false;
        for (int i = 0; i < methods.Length; i++) ReplaceWithPiece(new(cells[i], SpecialFor(cells[i], methods[i]), false));
        return true;
    }

    int SpecialFor(GridPosition cell, DestroyMethod method) => board.GetSpecialPieceId(board.GetMatchableIdAtPosition(cell.x, cell.y), method);

    /// <summary>The stage's own places first, and last what it has laid out.</summary>
    public List<GridPosition> GetPregameBoosterPositions(int boostersAmount)
    {
        var cells = ShuffleList(board.GetPregameBoosterSpawnPositions());
        if (cells.Count >= boostersAmount) return cells;
        var others = ShuffleList(board.GetReplaceablePiecesPositions(true));
        return [.. cells, .. others.Except(cells).OrderBy(Importance)];
    }

    /// <summary>A lesson can't be ended without its fruit.</summary>
    int Importance(GridPosition cell)
    {
        if (board.GetLoadedStageConfig().GetGridTile(cell.x, cell.y).isSpotlightVisual != 0) return 2;
        return board.GetTileAtPosition(cell.x, cell.y).HasDefaultPiece ? 1 : 0;
    }

    /// <summary>The given list is empty afterwards.</summary>
    public static List<T> ShuffleList<T>(List<T> list)
    {
        List<T> shuffled = [.. list];
        list.Clear();
        ArrayUtils.ShuffleArray(shuffled);
        return shuffled;
    }

    void ReplaceWithPiece(Piece piece)
    {
        board.Replace(piece, MATCHABLE_LAYER);
        if (board.GetMatch3BoardView() is not { } view) return;
        runningEffects++;
        view.ReplaceWithEffect(piece, EndEffect);
    }
}
