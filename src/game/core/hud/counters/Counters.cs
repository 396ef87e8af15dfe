using System.Numerics;
using Lunvik.Catalogue;
using Lunvik.House;
using Lunvik.Shop;

namespace Lunvik.HUD;

/// <summary>The bar along the upper edge of the house and the map.</summary>
static class Counters
{
    const float Above = 200;

    static SceneObject Money(string icon, ZKCreditType credit, float width)
    {
        var counter = Kit.Counter(icon, "0", width);
        var drop = Kit.Number("", 44, Paint.Wine).Named("Drop").Round(88 + (width - 142) / 2, 104).Shown(false);
        var falling = drop.Add(new HUDCurrencyFeedback { CreditType = credit.ToString() });
        counter.Add(drop);
        var amount = counter.Below("Amount");
        var feedback = amount.Add(new ValueChangedFeedback { CreditType = credit.ToString(), feedbackObject = falling, feedbackObjectValue = drop.Get<Text>()! });
        amount.Add(new CurrencyDisplay { CreditType = credit, ValueChangedFeedback = feedback });
        var from = credit == ZKCreditType.HC ? ShopEntryPoint.HCHolder : ShopEntryPoint.HUDButton;
        return counter
            .With(c => new HUDElementAnimation { Icon = c.Image("Icon") })
            .With(_ => new ZKMachinaTriggerButton(ZKMachinaTriggers.IAPStore) { Parameters = ShopScreenParams.Create(from) });
    }

    [Template("HUD/Coins")]
    static SceneObject Coins() => Money("icons/coin", ZKCreditType.SC, 274).OnDisplay(Anchor.UpperRight, -396, -26, new(0, Above));

    /// <summary>The same coins over a level's results: beside the stars, whatever the window.</summary>
    [Template("HUD/Earnings")]
    static SceneObject Earnings() => Money("icons/coin", ZKCreditType.SC, 274).OnDisplay(Anchor.Top, 427, -26, new(0, Above));

    [Template("HUD/Gems")]
    static SceneObject Gems() => Money("icons/gem", ZKCreditType.HC, 216).OnDisplay(Anchor.UpperRight, -156, -26, new(0, Above));

    [Template("HUD/Ideas")]
    static SceneObject Ideas()
    {
        var counter = Kit.Counter("icons/idea", "0", 196);
        counter.Below("Amount").Add(new CurrencyDisplay { CreditType = ZKCreditType.inspiration });
        var missing = new PurchaseAttempt { MissingCredits = { [ZKCreditType.inspiration] = 1 } };
        return counter
            .With(c => new HUDElementAnimation { Icon = c.Image("Icon") })
            .With(_ => new ZKMachinaTriggerButton(ZKMachinaTriggers.NotEnoughCurrency) { Parameters = Match3NotEnoughCoinViewScreenParams.Create(missing) })
            .OnDisplay(Anchor.UpperLeft, 274, -26, new(0, Above));
    }

    [Template("HUD/Settings")]
    static SceneObject Settings() => Kit.IconButton("icons/gear").Named("Settings")
        .With(_ => new ZKMachinaTriggerButton(ZKMachinaTriggers.Settings)).OnDisplay(Anchor.UpperRight, -30, -14, new(0, Above));

    /// <summary>Stands between the other counters, or below them where they leave no room.</summary>
    [Template("HUD/Exp")]
    static SceneObject Progress()
    {
        const float Width = 600, Height = 78;
        var bar = Kit.Progress(470, 60, 0).Hold(Anchor.Middle, -2);
        var row = Kit.Box("Row", Width, Height,
            bar,
            Kit.Picture("icons/daisy", 100).Named("Icon").Round(34, Height / 2),
            Kit.Gift("blue", 88).Round(Width - 34, Height / 2 - 8));
        return Kit.Box("Exp", Width, Height, row.Hold(Anchor.Middle).With(_ => new SecondRow()))
            .With(_ => ProgressBarView.On(bar, .6f))
            .With(_ => new DecorationRewardBarController())
            .With(b => new HUDElementAnimation { Icon = b.Image("Icon") })
            .OnDisplay(Anchor.Top, -100, -22, new(0, Above + SecondRow.Down));
    }

    sealed class SecondRow : Component
    {
        public const float Down = 112;
        const float RoomForAll = 1760, ToMiddle = 100;

        protected override void OnLateUpdate()
        {
            Vector2 place = Object.Parent!.Parent!.Rect.Width < RoomForAll ? new(ToMiddle, -Down) : default;
            if (Object.Rect.AnchoredPosition != place) Object.Rect.AnchoredPosition = place;
        }
    }
}
