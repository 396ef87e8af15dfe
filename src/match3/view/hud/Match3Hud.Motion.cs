using System.Numerics;
using ZKQuorl.Flow;

namespace Match3Base;

/// <summary>Makes room for screens in which Hazel stands: she is there only once.</summary>
sealed partial class Match3Hud
{
    const float Seconds = .38f, Apart = .06f, Shrink = .02f, Beyond = 1.7f;

    static readonly HashSet<ZKMachinaStates> withHazel =
    [
        ZKMachinaStates.START_BANNER, ZKMachinaStates.ALL_GOALS_COMPLETED, ZKMachinaStates.GAME_OVER_BANNER, ZKMachinaStates.GAME_OVER_BUBBLES,
        ZKMachinaStates.OUT_OF_MOVES, ZKMachinaStates.MATCH3_GIVE_UP, ZKMachinaStates.RETRY, ZKMachinaStates.POST_BONUS,
    ];

    readonly Wing[] wings = [new(), new(), new()];
    Match3Initializer? initializer;
    IZKMachina? screens;
    Sequence? moving;
    Tween? shifting;
    IEventManager? events;
    Insets? besideCard;
    bool isAway, isWon;

    /// <summary>A part of the surroundings, with its place and its way out.</summary>
    sealed class Wing
    {
        public SceneObject? Part;
        public Vector2 Place, Out;
        public float Away;

        public void Show()
        {
            if (Part is not null) Part.Rect.AnchoredPosition = Place + Out * Away;
        }
    }

    protected override void OnStarted()
    {
        initializer = Scenes.Find<Match3Initializer>();
        if (initializer is not null) initializer.OnInitialize += Follow;
    }

    /// <summary>A level begins with a banner, so everything waits outside.</summary>
    void Follow()
    {
        screens = Surroundings.Screens;
        if (screens is null) return;
        screens.OnStartSwitch += Turn;
        events = Match3Services.Instance.GetService<IEventManager>();
        events?.AddEventListener<OnWinningGameEvent>(Win);
        Go(away: true, 0);
    }

    void Win(OnWinningGameEvent? signal) => isWon = true;

    void Turn(ZKMachinaStates? from, ZKMachinaStates to)
    {
        // Whoever tries again gets a new level, and everything round it with that.
        bool away = withHazel.Contains(to) || from == ZKMachinaStates.RETRY;
        if (!away && to != ZKMachinaStates.MATCH3) return;
        bool isCardGone = besideCard is not null && to != ZKMachinaStates.OUT_OF_MOVES;
        if (isCardGone) besideCard = null;
        if (away != isAway) Go(away, Seconds);
        else if (isCardGone) Shift(Seconds);
    }

    /// <summary>The board is to be seen beside a card that needs so much of the window.</summary>
    public void MakeRoom(Insets card)
    {
        besideCard = card;
        Shift(Seconds);
    }

    void Go(bool away, float seconds)
    {
        isAway = away;
        moving?.Kill();
        float to = away ? 1 : 0;
        Func<float, float> ease = away ? static t => Ease.InQuad.At(t) : Swing;
        Shift(seconds);
        moving = new();
        // While coins are counted there is nothing to use.
        int coming = isWon && !away ? 1 : wings.Length;
        for (int i = 0; i < coming; i++)
        {
            var wing = wings[i];
            moving.Insert(seconds > 0 ? i * Apart : 0, Tween.To(() => wing.Away, v => { wing.Away = v; wing.Show(); }, to, seconds, this).Ease(ease));
        }
        moving.Unscaled().Play();
    }

    /// <summary>Panel and tools swing a little too far, but never so far that the panel's end is seen, or a tool lies on the board.</summary>
    static float Swing(float t) => 1 + (1 - t) * (1 - t) * (Beyond * t - 1);

    /// <summary>Without anything beside it the board stands in the middle, a little smaller.</summary>
    Insets Room
    {
        get
        {
            if (!isAway) return beside;
            if (besideCard is { } card) return card;
            float side = (beside.Left + beside.Right) / 2, end = (beside.Top + beside.Bottom) / 2 + Shrink * Board.HudCanvas.Size.Y;
            return new(side, end, side, end);
        }
    }

    void Shift(float seconds)
    {
        var (from, to) = (Board.AbsoluteMargin, Room);
        shifting?.Kill();
        shifting = Tween.Value(0f, 1f, seconds, part => Give(new(
            float.Lerp(from.Left, to.Left, part), float.Lerp(from.Top, to.Top, part), float.Lerp(from.Right, to.Right, part), float.Lerp(from.Bottom, to.Bottom, part))))
            .From(0).Ease(Ease.InOutQuad).For(this).Unscaled().Play();
    }

    void Give(Insets margin)
    {
        Board.AbsoluteMargin = margin;
        Board.FitCamera();
    }

    /// <summary>Takes the places that everything has now, and keeps outside what is outside.</summary>
    void Gather()
    {
        SceneObject[] parts = [Panel, Tools, Corner];
        for (int i = 0; i < parts.Length; i++)
        {
            var (part, rect) = (parts[i], parts[i].Rect);
            // The way to the edge at which it hangs, and a bit for its shadow.
            var towards = rect.Anchor.X is 0 or 1 ? new Vector2(rect.Anchor.X * 2 - 1, 0) : new(0, rect.Anchor.Y * 2 - 1);
            wings[i].Part = part;
            wings[i].Place = rect.AnchoredPosition;
            wings[i].Out = towards * (rect.Size * part.LocalScale.X + new Vector2(110));
            wings[i].Show();
        }
        shifting?.Kill();
        Give(Room);
    }

    protected override void OnDestroyed()
    {
        moving?.Kill();
        shifting?.Kill();
        if (initializer is not null) initializer.OnInitialize -= Follow;
        if (screens is not null) screens.OnStartSwitch -= Turn;
        events?.RemoveEventListener<OnWinningGameEvent>(Win);
    }
}
