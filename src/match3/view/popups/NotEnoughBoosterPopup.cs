using ZKMatch3Base;
using ZKQuorl.Flow;

namespace Match3Base;

/// <summary>For the offer of a pack of boosters to a player who has none of that kind.</summary>
public sealed class NotEnoughBoosterScreenParams : Asset
{
    public required Match3BoosterBase Booster { get; init; }
    public required int OfferAmount { get; init; }
    public required int OfferCost { get; init; }
    public ZKCreditType OfferCostType { get; init; } = ZKCreditType.HC;
    public IBoosterInventory? BoosterInventoryStrategy { get; init; }

    /// <summary>For the shop, to which it leads whoever can't pay.</summary>
    public Asset? Shop { get; init; }
}

/// <summary>Sells a pack of the booster that the player wanted to use.</summary>
public class NotEnoughBoosterPopup : Component
{
    const string NOT_ENOUGHT_BOOSTER_SINK = "NotEnoughtBooster", NOT_ENOUGHT_BOOSTER_SOURCE = "NotEnoughtBooster";

    readonly ICredits? credits = GameServices.GetService<ICredits>();
    NotEnoughBoosterScreenParams? notEnoughBoosterParams;
    bool isAnswered;

    public event Action? AcceptOfferEvent, DeclineOfferEvent, NotEnoughCreditsEvent;

    public required Button AcceptButton { get; init; }
    public required Button DeclineButton { get; init; }
    public required Text costText { get; init; }

    /// <summary>What the player has to pay with.</summary>
    public required Text Purse { get; init; }
    public required Text offerBoosterAmount { get; init; }
    public required LocalisedText offerDescription { get; init; }
    public required SpriteWithHolder boosterIcon { get; init; }
    public string purchaseSuccessSFX { get; init; } = "sfx_interface_purchase_success";
    public string purchaseFailedSFX { get; init; } = "sfx_interface_purchase_failure";

    protected override void OnStarted()
    {
        notEnoughBoosterParams = Get<ZKMachinaScreenBase>()?.ScreenParams as NotEnoughBoosterScreenParams;
        if (notEnoughBoosterParams is null)
        {
            ZKDebug.LogError("Assertion Failed!");
            return;
        }
        AcceptButton.Clicked += Accept;
        DeclineButton.Clicked += Decline;
        if (credits is not null) credits.CreditChangedEvent += ShowPurse;
        Init();
    }

    public void Init()
    {
        var offer = notEnoughBoosterParams!;
        offerDescription.Term = offer.Booster.DescriptionLocaleKey;
        costText.Value = "{0}".FormatInvariant(offer.OfferCost);
        offerBoosterAmount.Value = "x{0}".FormatInvariant(offer.OfferAmount);
        boosterIcon.SpriteImage.Sprite = offer.Booster.Icon;
        ShowPurse("");
    }

    // The shop may have filled it meanwhile.
    void ShowPurse(string changed) => Purse.Value = "{0}".FormatInvariant(credits?.GetCreditValue(notEnoughBoosterParams!.OfferCostType.ToString()));

    public void Accept()
    {
        if (isAnswered || credits is null || notEnoughBoosterParams is not { } offer) return;
        string currency = offer.OfferCostType.ToString();
        if (credits.GetCreditValue(currency) < offer.OfferCost)
        {
            NotEnoughCreditsEvent?.Invoke();
            ZKApp.Audio.PlaySound(purchaseFailedSFX);
            GoToShop();
            return;
        }
        // One tap, one pack: the popup still shows for a moment.
        isAnswered = true;
        if (offer.OfferCost > 0) credits.SubtractCredits(currency, offer.OfferCost, NOT_ENOUGHT_BOOSTER_SINK);
        credits.AddCredits(offer.Booster.Credit.ToString(), offer.OfferAmount, NOT_ENOUGHT_BOOSTER_SOURCE);
        AcceptOfferEvent?.Invoke();
        ZKApp.Audio.PlaySound(purchaseSuccessSFX);
        offer.BoosterInventoryStrategy?.UpdateBoosterAmount();
        offer.BoosterInventoryStrategy?.PurchaseGameBooster(offer.Booster);
        Surroundings.Screens?.DispatchTrigger(ZKMachinaTriggers.BackKey);
    }

    public void Decline()
    {
        if (isAnswered) return;
        isAnswered = true;
        DeclineOfferEvent?.Invoke();
        Surroundings.Screens?.DispatchTrigger(ZKMachinaTriggers.BackKey);
    }

    void GoToShop() => Surroundings.Screens?.DispatchTrigger(ZKMachinaTriggers.IAPStore, notEnoughBoosterParams?.Shop);

    protected override void OnDestroyed()
    {
        AcceptButton.RemoveListeners();
        DeclineButton.RemoveListeners();
        if (credits is not null) credits.CreditChangedEvent -= ShowPurse;
    }

    [Template("Screens/NotEnoughBooster")]
    static SceneObject Build() => OfferStage.Popup("no_booster_title",
            Kit.Picture("boosters/mallet", 250).Named("Picture").Hold(Anchor.Middle, -104),
            Kit.Number("x3", 150, edgeWidth: .13f).Named("Pack").Hold(Anchor.Middle, 148),
            Kit.Row(24, Kit.Prize("icons/gem", "0", 186).Named("Purse"), Kit.Price("buy", "0", width: 480).Named("Buy")))
        .WithCross().With(_ => new TweenPopupBase()).With(p => new NotEnoughBoosterPopup
        {
            AcceptButton = p.Button("Buy"), DeclineButton = p.Button("Close"), costText = p.Text("Price"), Purse = p.Below("Purse").Text("Amount"), offerBoosterAmount = p.Text("Pack"),
            offerDescription = p.LocalisedText("Says"), boosterIcon = p.Below("Stage").Get<SpriteWithHolder>()!,
        });
}
