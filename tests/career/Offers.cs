using Lunvik.SpecialProductOffer;
using ZKQuorl.Flow;

namespace Career;

/// <summary>What is offered for a while, each time that the player comes into the house. Some of it is bought.</summary>
sealed class Offers(Generator chance) : ISpecialProductOfferButton
{
    const float BuyChance = .2f;

    Action? click;

    public static IEnumerable<KeyValuePair<string, SpecialProductOfferConfig>> All =>
        new SpecialProductOfferConfigBuilder(new SpecialProductOfferRemoteConfig()).GetAllSpecialProductOffersConfigById();

    public void Look(OpenGame session)
    {
        var screens = new ZKMachinaMockImplementation();
        using var waiting = new TriggerableActionController(screens, GameServices.GetService<IMatch3System>()!, GameStatus.Instance.ProgressionSystem.GameProgression);
        using var house = new SpecialProductOfferController(waiting, screens);
        house.Init(new SpecialProductOfferConfigBuilder(new SpecialProductOfferRemoteConfig()), this);
        screens.TriggerRegisteredStateListeners(ZKMachinaStates.HOUSE, StateCallback.OnEnter);
        click!();
        if (chance.Value < BuyChance && screens.Triggers.Select(static t => t.Parameters).OfType<SpecialProductOfferPopupParams>().LastOrDefault() is { } offer) Buy(offer, session);
    }

    static void Buy(SpecialProductOfferPopupParams offer, OpenGame session)
    {
        var product = ZKApp.Shop.GetProduct(offer.productId)!;
        SpecialProductOfferModel.SetPurchasesBefore(offer.offerId, product.PurchaseCount);
        session.Pay(product, offer.purchaseCompleted);
    }

    public void SetOnClickAction(Action action) => click = action;
    public void Dispose() { }
    public void Show() { }
    public void Hide() { }
    public void Deactivate() { }
    public void Activate() { }
    public void StartTimer(int startTimeInSec, int durationInSec) { }
    public void StopTimer() { }
}
