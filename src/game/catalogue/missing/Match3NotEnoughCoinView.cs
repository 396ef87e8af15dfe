using Lunvik.Economy;
using Lunvik.House;
using Lunvik.Shop;

namespace Lunvik.Catalogue;

/// <summary>What couldn't be paid.</summary>
public sealed class Match3NotEnoughCoinViewScreenParams : Asset
{
    public required PurchaseAttempt PurchaseAttempt_ { get; init; }

    public static Match3NotEnoughCoinViewScreenParams Create(PurchaseAttempt purchaseAttempt) => new() { PurchaseAttempt_ = purchaseAttempt };
}

/// <summary>The player can't pay a decoration, and is offered a level to earn more. The house, which listens, knows which one.</summary>
public sealed class Match3NotEnoughCoinView : TweenPopupBase
{
    const ZKCreditType FallbackCredit = ZKCreditType.SC;

    static readonly ZKCreditType[] CreditFeedbackPriority = [ZKCreditType.inspiration, ZKCreditType.HC, ZKCreditType.SC];

    /// <summary>True when the player wants to play.</summary>
    public event Action<bool>? OnClosePopup;

    public required Image[] Pictures { get; init; }
    public required LocalisedText Title { get; init; }
    public required LocalisedText Advice { get; init; }
    public required Button CallToActionButton { get; init; }
    public required Button CloseButton { get; init; }

    protected override void OnStarted()
    {
        CloseButton.Clicked += () => DismissPopup(false);
        var missing = (ScreenParams as Match3NotEnoughCoinViewScreenParams)?.PurchaseAttempt_.MissingCredits;
        Show(missing is null ? FallbackCredit : Array.Find(CreditFeedbackPriority, missing.ContainsKey));
    }

    void Show(ZKCreditType credit)
    {
        foreach (var picture in Pictures) picture.Sprite = CurrencyIconConfig.Instance?.GetIcon(credit);
        Title.Term = "missing_" + credit.ToString().ToLowerInvariant();
        Advice.Term = Title.Term + "_how";
        if (GameServices.GetService<IMatch3System>()!.IsCurrentMatch3LevelAvailable()) CallToActionButton.Clicked += () => DismissPopup(true);
        // Where all levels are won, only the shop has more, and never ideas.
        else if (credit is ZKCreditType.inspiration) Offer("missing_inspiration_over", "ok", () => DismissPopup(false));
        else Offer("missing_shop", "shop_title", static () => Flow.DispatchTrigger(ZKMachinaTriggers.IAPStore, ShopScreenParams.Create(ShopEntryPoint.HUDButton)));
    }

    void Offer(string advice, string button, Action goOn)
    {
        Advice.Term = advice;
        CallToActionButton.Object.GetInChildren<LocalisedText>()!.Term = button;
        CallToActionButton.Clicked += goOn;
    }

    public void DismissPopup(bool acceptedMatch3)
    {
        if (Flow.IsInFront(this)) OnClosePopup?.Invoke(acceptedMatch3);
    }

    [Template("Screens/NotEnoughCurrency")]
    static SceneObject Build()
    {
        SceneObject[] pictures =
        [
            Kit.Picture("icons/coin", 160).Hold(Anchor.Middle, -180, -28).Turned(14),
            Kit.Picture("icons/coin", 160).Hold(Anchor.Middle, 180, -28).Turned(-14),
            Kit.Picture("icons/coin", 236).Hold(Anchor.Middle),
        ];
        return Kit.Popup("", 840, 778,
            Kit.Stage(716, 272, pictures).At(62, 156),
            Kit.Sentence("", 48, 700).Named("Advice").Sized(700, 130).At(70, 432),
            Kit.Button("missing_play", width: 436, height: 150).Named("Play").Hold(Anchor.Bottom, 0, 60)).WithCross()
        .With(p => new Match3NotEnoughCoinView
        {
            Pictures = Array.ConvertAll(pictures, static o => o.Get<Image>()!), Title = p.LocalisedText("Title"),
            Advice = p.LocalisedText("Advice"), CallToActionButton = p.Button("Play"), CloseButton = p.Button("Close"),
        });
    }
}
