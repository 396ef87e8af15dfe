using ZKQuorl.Flow;

namespace Match3Base;

/// <summary>The moves are spent: sells some more, and what comes with them.</summary>
public class OutOfMovesPopUp : TweenPopupBase
{
    const string BUY_MORE_MOVES_KEY = "OutOfMoves";
    const float OldPriceSize = 46;

    static readonly StateCallback[] comes = [StateCallback.OnEnter, StateCallback.OnReturnToFront], goes = [StateCallback.OnExit, StateCallback.OnSendToBack];

    readonly IZKMachina? screens = Surroundings.Screens;
    readonly ICredits? credits = GameServices.GetService<ICredits>();
    ZKBackKeyAction? declining;
    bool isAnswered;

    protected OutOfMovesScreenParams? outOfMoveParams { get; private set; }

    public event Action<OutOfMovesBonusItem>? AcceptEvent;
    public event Action? DeclineEvent, NotEnoughCreditsEvent;

    public required GoalHolder stageGoalsHolder { get; init; }
    public required OutOfMovesBonusHolder bonusHolder { get; init; }

    /// <summary>What the player has to pay with.</summary>
    public required Text Purse { get; init; }

    /// <summary>Shown when it's cheaper today.</summary>
    public required List<SceneObject> discountObjects { get; init; }
    public required Text basePriceText { get; init; }
    public required Text bestPriceText { get; init; }
    public required Text discountText { get; init; }
    public required Button acceptButton { get; init; }
    public required Button cancelButton { get; init; }
    public OutOfMovesBehavior? behavior { get; init; }
    public string purchaseSuccessSFX { get; init; } = "sfx_interface_purchase_success";
    public string purchaseFailedSFX { get; init; } = "sfx_interface_purchase_failure";

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var happened in comes) screens?.AddStateListener(ZKMachinaStates.OUT_OF_MOVES, happened, RegisterBackKeyEvent);
        foreach (var happened in goes) screens?.AddStateListener(ZKMachinaStates.OUT_OF_MOVES, happened, DeRegisterBackKeyEvent);
    }

    protected override void OnStarted()
    {
        outOfMoveParams = ScreenParams as OutOfMovesScreenParams;
        if (outOfMoveParams is null)
        {
            ZKDebug.LogError("Assertion Failed!");
            return;
        }
        AcceptEvent += outOfMoveParams.Accepted;
        DeclineEvent += outOfMoveParams.Declined;
        acceptButton.Clicked += AcceptOffer;
        cancelButton.Clicked += DeclineOffer;
        if (credits is not null) credits.CreditChangedEvent += ShowPurse;
        Init();
    }

    public void Init()
    {
        var offer = outOfMoveParams!;
        stageGoalsHolder.Setup(offer.Match3Statistics);
        bonusHolder.Init(offer.CurrentBonus);
        basePriceText.Value = "{0}".FormatInvariant(offer.CurrentBonus.Cost);
        bestPriceText.Value = offer.IsSpecialOffer ? "{0}".FormatInvariant(offer.OfferFinalCost) : "";
        discountText.Value = "-{0}%".FormatInvariant(MathF.Round((1 - offer.DiscountPercentage) * 100));
        foreach (var sign in discountObjects) sign.Active = offer.IsSpecialOffer;
        if (offer.IsSpecialOffer) basePriceText.Size = OldPriceSize;
        ShowPurse("");
    }

    void ShowPurse(string changed) => Purse.Value = "{0}".FormatInvariant(credits?.GetCreditValue(outOfMoveParams!.CurrentBonus.CostType.ToString()));

    public void AcceptOffer()
    {
        if (isAnswered || outOfMoveParams is not { } offer) return;
        if (credits!.GetCreditValue(offer.CurrentBonus.CostType.ToString()) < offer.OfferFinalCost)
        {
            NotEnoughCreditsEvent?.Invoke();
            ZKApp.Audio.PlaySound(purchaseFailedSFX);
            GoToShop();
            return;
        }
        isAnswered = true;
        BuyBooster();
        AcceptEvent?.Invoke(offer.CurrentBonus);
        behavior?.AcceptOffer(offer.CurrentBonus);
        ZKApp.Audio.PlaySound(purchaseSuccessSFX);
    }

    /// <summary>Pays for the offer.</summary>
    protected virtual void BuyBooster()
    {
        var offer = outOfMoveParams!;
        if (offer.OfferFinalCost > 0) credits!.SubtractCredits(offer.CurrentBonus.CostType.ToString(), offer.OfferFinalCost, BUY_MORE_MOVES_KEY);
    }

    public void DeclineOffer()
    {
        if (isAnswered) return;
        isAnswered = true;
        DeclineEvent?.Invoke();
        behavior?.DeclineOffer();
    }

    void GoToShop() => screens?.DispatchTrigger(ZKMachinaTriggers.IAPStore, outOfMoveParams?.Shop);

    // While it is in front, the key declines.
    void RegisterBackKeyEvent(ZKMachinaScreenBase? screen)
    {
        DeRegisterBackKeyEvent(screen);
        ZKBackKeyManager.Instance.PushAction(declining = new(DeclineOffer));
    }

    void DeRegisterBackKeyEvent(ZKMachinaScreenBase? screen)
    {
        if (declining is not null) ZKBackKeyManager.Instance.RemoveAction(declining);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (credits is not null) credits.CreditChangedEvent -= ShowPurse;
        acceptButton.RemoveListeners();
        cancelButton.RemoveListeners();
        foreach (var happened in comes) screens?.RemoveStateListener(ZKMachinaStates.OUT_OF_MOVES, happened, RegisterBackKeyEvent);
        foreach (var happened in goes) screens?.RemoveStateListener(ZKMachinaStates.OUT_OF_MOVES, happened, DeRegisterBackKeyEvent);
    }
}
