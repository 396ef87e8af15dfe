namespace Match3Base;

/// <summary>The popup that offers more moves.</summary>
static class OutOfMovesCard
{
    [Template("Screens/OutOfMoves")]
    static SceneObject Build()
    {
        var goals = GoalHolder.Tray(668).At(390, 160);
        var offer = OutOfMovesBonusHolder.Line().Named("Offer").Hold(Anchor.Top, 164, -354);
        var buy = Kit.Price("out_of_moves_buy", "icons/gem", "0", width: 616, height: 160).Named("Buy");
        // Beside it there may be another way to more moves; without one it stands in the middle.
        SceneObject[] answers = Template.At("Levels/Surprise")?.Copy() is { } surprise ? [surprise, buy] : [buy];
        var (best, signs) = Discount(buy);
        return Kit.Popup("out_of_moves_title", 1120, 764,
            Kit.Hero("hazel", "brave", 290).At(62, 160), goals, offer,
            Kit.Row(30, answers).Hold(Anchor.Bottom, 0, 74)).WithCross().With(p => new OutOfMovesPopUp
        {
            stageGoalsHolder = goals.Get<GoalHolder>()!, bonusHolder = offer.Get<OutOfMovesBonusHolder>()!,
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
