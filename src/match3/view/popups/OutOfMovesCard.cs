namespace Match3Base;

/// <summary>The popup that offers more moves. It stands beside the board: whether they are worth it depends on what lies there.</summary>
static class OutOfMovesCard
{
    const float Width = 420;

    [Template("Screens/OutOfMoves")]
    static SceneObject Build()
    {
        var goals = GoalHolder.Tray(Width);
        var offer = OutOfMovesBonusHolder.Line();
        var moves = new SceneObject("Offer") { new Rect { Size = new(Width, OutOfMovesBonusHolder.Height) }, new Snug(), offer };
        var buy = Kit.Price("out_of_moves_buy", "0", width: Width, height: 148).Named("Buy");
        var purse = Kit.Prize("icons/gem", "0", 186).Named("Purse");
        // There may be another way to more moves.
        SceneObject[] below = Template.At("Levels/Surprise")?.Copy() is { } surprise ? [purse, surprise] : [purse];
        var (best, signs) = Discount(buy);
        var popup = Kit.Popup("out_of_moves_title", goals, moves, buy, Kit.Row(24, below));
        popup.Image("Dark").Colour = Paint.Dark.WithAlpha(.2f);
        popup.Below("Panel").Add(new BesideBoard());
        return popup.WithCross().With(p => new OutOfMovesPopUp
        {
            stageGoalsHolder = goals.Get<GoalHolder>()!, bonusHolder = offer.Get<OutOfMovesBonusHolder>()!, Purse = purse.Text("Amount"),
            basePriceText = buy.Text("Price"), bestPriceText = best.Get<Text>()!, discountText = buy.Below("Burst").GetInChildren<Text>(inactive: true)!, discountObjects = signs,
            acceptButton = buy.Get<Button>()!, cancelButton = p.Button("Close"),
            behavior = Resources.Load<OutOfMovesBehavior>("Match3/Configs/General/OutOfMovesBehavior"),
        });
    }

    /// <summary>Strikes the price out, with the new one beside it, and a red burst on the button's corner.</summary>
    static (SceneObject Best, List<SceneObject> Signs) Discount(SceneObject buy)
    {
        var old = buy.Below("Price");
        var best = Kit.Number("0", 66, Paint.Leaf, .15f).Named("Best");
        var gap = Kit.Box("Gap", 10, 1);
        old.Parent!.With(gap, best);
        var strike = new SceneObject("Strike") { Rect.Filling(-10, 0, -10, 0), new Image { Colour = "#ff4660", TakesTouches = false } };
        strike.Rect.AnchorMin = Anchor.Left;
        strike.Rect.AnchorMax = Anchor.Right;
        strike.Rect.SizeDelta = new(20, 9);
        old.Add(strike);
        strike.LocalAngles = new(0, 0, 12);
        var burst = Kit.Picture("ui/burst", 150).Named("Burst").Hold(Anchor.UpperRight, 135, 40).With(Kit.Number("-50%", 48, Paint.Wine, .16f).Hold(Anchor.Middle)).Turned(-8).With(_ => new Wobble());
        buy.Add(burst);
        return (best, [gap, best, strike, burst]);
    }
}

/// <summary>A card at the left edge, or at the lower one where that leaves more of the window. The board makes room for it.</summary>
sealed class BesideBoard : Component
{
    const float Edge = 84, Air = 26;

    Insets taken;

    protected override void OnEnabled() => Stand();
    protected override void OnLateUpdate() => Stand();

    void Stand()
    {
        var (popup, card) = (Object.Parent!, Object.Rect.Size);
        var left = popup.Rect.Size - card;
        bool isBelow = left.Y > left.X;
        float beside = (Edge * 2 + (isBelow ? card.Y : card.X)) * popup.LocalScale.X;
        var now = isBelow ? new Insets(Air, Air, Air, beside) : new(beside, 2 * Air, Air, Air);
        if (now == taken) return;
        taken = now;
        if (isBelow) Object.Hold(Anchor.Bottom, 0, Edge);
        else Object.Hold(Anchor.Left, Edge);
        Scenes.Find<Match3Hud>()?.MakeRoom(now);
    }
}

/// <summary>Shakes itself now and then, so that it isn't overlooked.</summary>
sealed class Wobble : Component
{
    const float Every = 3, Seconds = .6f, Degrees = 8;

    float since;

    protected override void OnUpdate()
    {
        since += Time.UnscaledDelta;
        if (since < Every) return;
        since = 0;
        Object.PunchTurn(new(0, 0, Degrees), Seconds, 6).Unscaled().Play();
    }
}
