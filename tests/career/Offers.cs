using Lunvik.SpecialProductOffer;
using ZKQuorl.Flow;

namespace Career;

/// <summary>What is offered for a while, each time that the player comes into the house.</summary>
/// <param name="bought">How much of it, from 0 to 1.</param>
sealed class Offers(Generator chance, float bought) : ISpecialProductOfferButton
{
    Action? click;

    public static IEnumerable<KeyValuePair<string, SpecialProductOfferConfig>> All =>
        new SpecialProductOfferConfigBuilder(new SpecialProductOfferRemoteConfig()).GetAllSpecialProductOffersConfigById();

    public void Look(OpenGame session)
    {
        var screens = new ZKMachinaMockImplementation();
        using var waiting = new TriggerableActionController(screens, GameServices.GetService<IMatch3System>()!, GameStatus.Instance.ProgressionSystem.GameProgression);
        using var house = new SpecialProductOfferController(waiting, screens, GameStatus.Instance);
        house.Init(new SpecialProductOfferConfigBuilder(new SpecialProductOfferRemoteConfig()), this);
        screens.TriggerRegisteredStateListeners(ZKMachinaStates.HOUSE, StateCallback.OnEnter);
        click!();
        if (chance.Value < bought && screens.Triggers.Select(static t => t.Parameters).OfType<SpecialProductOfferPopupParams>().LastOrDefault() is { } offer) Buy(offer, session);
    }

    static void Buy(SpecialProductOfferPopupParams offer, OpenGame session)
    {
        if (offer.beginPurchase()) session.Pay(ZKApp.Shop.GetProduct(offer.productId)!, offer.purchaseCompleted);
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
