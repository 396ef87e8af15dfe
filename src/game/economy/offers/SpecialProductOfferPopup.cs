/*
 * Shows one offer with its reward cards, discount seal, countdown and price, and leads the player
 * through paying. OnStarted fills the view from the screen's params. The buy button first asks
 * beginPurchase and then the store, and the answer goes to purchaseCompleted, which gives the
 * rewards and brings up the confirmation. The popup closes itself through the back trigger, either
 * when the countdown ends or when it returns to the front.
 */
using System.Numerics;
using Lunvik.Economy;
using Lunvik.Shop;

namespace Lunvik.SpecialProductOffer;

public sealed class SpecialProductOfferPopupParams : Asset
{
    public required string offerId { get; init; }
    public required string productId { get; init; }
    public required List<RewardPrizesRemoteConfigEntry> rewards { get; init; }
    public required string offerPopupTitleLocaleKey { get; init; }
    public required int displayedPercentageDiscount { get; init; }
    /// <summary>
    /// Start and length, not the seconds left, so the popup and the HUD button count down to the
    /// same end.
    /// </summary>
    public required OfferTimeValues times { get; init; }
    /// <summary>Asked before the player pays; false when that isn't possible now.</summary>
    public required Func<bool> beginPurchase { get; init; }
    /// <summary>
    /// Due after a refused attempt too, since it is what brings up the confirmation screen.
    /// </summary>
    public required IAPPurchaseCompleted purchaseCompleted { get; init; }
}

/// <summary>Several things for one price, for a while.</summary>
public sealed class SpecialProductOfferPopup : TweenPopupBase
{
    /// <summary>
    /// Step runs from one card's centre to the next: 258 - 242 leaves a gap of 16.
    /// </summary>
    const float Width = 1140, CardWidth = 242, CardHeight = 296, Step = 258;

    SpecialProductOfferPopupParams? popupParams;

    public required LocalisedText offerPopupTittle { get; init; }
    public required SceneObject Seal { get; init; }
    public required SceneObject offerItensListObject { get; init; }
    public required SpecialProductOfferTimer timer { get; init; }
    public required Button buyButton { get; init; }
    public required Text buyButtonText { get; init; }

    /// <summary>
    /// Looked for upwards from the button, so Build has to put the StoreWait on one of its
    /// ancestors.
    /// </summary>
    StoreWait Wait => buyButton.Object.GetInParents<StoreWait>()!;

    protected override void OnStarted()
    {
        Flow.AddStateListener(ZKMachinaStates.SPECIAL_PRODUCT_OFFER, StateCallback.OnReturnToFront, CloseWhenOver);
        // Subscribed before the popup is built: with no time left, StartTimer raises Over at once.
        timer.Over += CloseAtRest;
        if (ScreenParams is SpecialProductOfferPopupParams offer) BuildPopupWithOfferConfig(popupParams = offer);
        buyButton.Clicked += ConfirmPurchase;
    }

    /// <summary>Back from the store's answer, the popup closes if the offer was bought or is over.</summary>
    void CloseWhenOver(ZKMachinaScreenBase? screen)
    {
        if (popupParams is { } offer && (offer.times.OfferExpired || SpecialProductOfferModel.WasSpecialProductOfferBought(offer.offerId))) Flow.DispatchTrigger(ZKMachinaTriggers.BackKey);
    }

    /// <summary>Closes, unless somebody is paying just now.</summary>
    void CloseAtRest()
    {
        // Over comes again each second, so a closing that is put off here is tried anew. The state
        // is compared so that the back trigger doesn't hit another screen.
        if (!Wait.IsAsking && Flow.IsIdle && Flow.GetCurrentState() == ZKMachinaStates.SPECIAL_PRODUCT_OFFER) Flow.DispatchTrigger(ZKMachinaTriggers.BackKey);
    }

    protected override void OnDestroyed()
    {
        Flow.RemoveStateListener(ZKMachinaStates.SPECIAL_PRODUCT_OFFER, StateCallback.OnReturnToFront, CloseWhenOver);
        base.OnDestroyed();
    }

    void BuildPopupWithOfferConfig(SpecialProductOfferPopupParams offer)
    {
        offerPopupTittle.Term = offer.offerPopupTitleLocaleKey;
        // The controller converts the rewards by the same call before giving them, so the cards
        // match what the player gets.
        var rewards = RewardPrizesRemoteConfigEntry.ConvertWhatCanBeGiven(offer.rewards, offer.offerId);
        // Centres the row: three cards stand at -258, 0 and 258, two at -129 and 129.
        foreach (var (i, reward) in rewards.Index()) offerItensListObject.Add(Card(reward, i).Hold(Anchor.Middle, (i - (rewards.Count - 1) / 2f) * Step));
        // Shrinks a row that is too wide: four cards take 1032 of 1080 and keep their size, five
        // take 1290 and shrink to about 0.84. With no cards the division gives infinity and the
        // scale is 1.
        offerItensListObject.LocalScale = new(MathF.Min(1, (Width - 60) / (rewards.Count * Step)));
        Seal.Text("Saved").Value = offer.displayedPercentageDiscount + "%";
        Seal.Active = false;
        if (offer.displayedPercentageDiscount > 0) LandSeal();
        timer.StartTimer(offer.times.OfferStartTimeInSec, offer.times.OfferDurationInSec);
        // Without a product the price stays empty, as Build made it.
        if (ZKApp.Shop.GetProduct(offer.productId) is { } product) buyButtonText.Value = ShopItemUI.PriceOf(product);
    }

    /// <summary>The seal lands last of all, and from then on it wobbles now and then.</summary>
    void LandSeal()
    {
        Sequence.Of().Append(.6f)
            .Append(() => (Seal.Active, Seal.LocalScale) = (true, new(2.4f)))
            .Append(Seal.ScaleTo(1, .18f).Ease(Ease.InQuad))
            .Append(Seal.ScaleTo(new Vector3(1.14f, .86f, 1), .07f))
            .Append(Seal.ScaleTo(1, .2f).Ease(Ease.OutBack))
            .For(Seal).Unscaled().Play();
        // Runs beside the landing, which is done after about 1.05 seconds, well before the first
        // turn at 3. The last turn ends at 12 degrees, the tilt from Build, so each round starts
        // where the one before ended.
        Sequence.Of().Append(3f)
            .Append(Turn(20)).Append(Turn(4)).Append(Turn(12))
            .For(Seal).Unscaled().Forever().Play();
    }

    Tween Turn(float degrees) => Seal.TurnTo(new(0, 0, degrees), .12f).Ease(Ease.InOutQuad);

    static SceneObject Card(RewardBase reward, int order)
    {
        // Five backdrops in turn, beginning with number 3: the cards get 3, 4, 0, 1, 2 and then 3
        // again.
        var window = Kit.Window((Backdrop)((order + 3) % 5), CardWidth - 32, CardHeight - 32).Hold(Anchor.Middle);
        return Kit.Card(CardLook.Plain, CardWidth, CardHeight, window, SpecialProductOfferItem.OnCard(reward, order).Hold(Anchor.Middle));
    }

    public void ConfirmPurchase()
    {
        if (popupParams is not { } offer) return;
        // Has to come before the store is asked, because it notes how often the product was bought
        // so far. With 2 noted, a count of 3 later means that the rewards are owed.
        if (!offer.beginPurchase())
        {
            offer.purchaseCompleted(false, StoreFailure.Unavailable);
            return;
        }
        Wait.Begin(buyButtonText.Object);
        StoreWait.Ask(ZKApp.Shop, offer.productId, OnPurchaseEnded);
    }

    /// <summary>
    /// Reports first, so that the rewards come even if the popup is gone by now. The fade goes by
    /// the saved purchase and not by success: when the rewards couldn't be kept, the offer isn't
    /// marked as bought and the panel stays.
    /// </summary>
    void OnPurchaseEnded(bool success, StoreFailure reason)
    {
        popupParams!.purchaseCompleted(success, reason);
        // The player may have closed it meanwhile.
        if (!this.Exists()) return;
        Wait.End();
        // What was bought doesn't come back from behind the thanks.
        if (SpecialProductOfferModel.WasSpecialProductOfferBought(popupParams.offerId)) Wait.Get<CanvasGroup>()!.FadeTo(0, .14f).Unscaled().Play();
    }

    [Template("Screens/Offer")]
    static SceneObject Build()
    {
        SceneObject clock = Kit.Clock("", 340, 50).Hold(Anchor.Top, 0, -146), items = Kit.Box("Items", Width, CardHeight).Hold(Anchor.Top, 0, -250);
        var (buy, price) = (Kit.Button("", width: 440, height: 160).Named("Buy"), Kit.Number("", 80, Paint.Leaf).Named("Price").Fitting(390).Hold(Anchor.Middle, 0, 6));
        var seal = Kit.Picture("ui/burst", 224).Named("Seal").With(Kit.Number("", 68, Paint.Wine).Named("Saved").Fitting(180).Hold(Anchor.Middle)).Round(14, 184).Turned(12);
        return Kit.Popup("", Width, 776, clock.With(_ => new SpecialProductOfferTimer { timerText = clock.Text("Time") }), items, buy.With(price).Hold(Anchor.Bottom, 0, 36), seal)
            .WithCross().Feasting().Named("SpecialOffer")
            .With(p =>
            {
                // Both sit on one object, since the fade after a purchase reaches the CanvasGroup
                // through the StoreWait.
                p.Below("Panel").With(_ => new CanvasGroup()).With(_ => new StoreWait());
                seal.ToFront();
                return new SpecialProductOfferPopup
                {
                    offerPopupTittle = p.LocalisedText("Title"), Seal = seal, offerItensListObject = items, timer = clock.Get<SpecialProductOfferTimer>()!,
                    buyButton = buy.Get<Button>()!, buyButtonText = price.Get<Text>()!,
                };
            })
            .Leading("Close", ZKMachinaTriggers.BackKey);
    }
}
