using Lunvik.Economy;
using Lunvik.General.Collection;
using Lunvik.House;
using Lunvik.Persistence;
using Lunvik.SpecialProductOffer;

namespace Lunvik.QA;

// Screens that show the open house, and screens that may not be due now.
sealed partial class ExampleScreens
{
    readonly HouseController house = HouseSceneController.GetInstance()!.GetCurrentHouseController()!;

    RoomController Room => house.GetCurrentRoom()!;
    SlotController Place => Room.slotControllers.Find(static s => s.GetConfig().CategoryType == CategoryType.NormalCategory)!;

    CollectionCatalogScreenParams ListOfPlace()
    {
        var list = CollectionCatalogScreenParams.Create(DecorationCatalogScreenEntryPoint.Slot, Place);
        list.Name = "Place";
        return list;
    }

    /// <summary>Opens the next room, if one is still locked. It counts as presented, so that no presentation follows.</summary>
    RoomUnlockParams Unlock()
    {
        var houses = GameStatus.Instance.ProgressionSystem.houseSystem;
        if (house.roomControllers.Find(static r => r.IsLocked)?.RoomId is { } next)
        {
            houses.UnlockRoom(next, house.HouseConfig.Id);
            houses.CompleteRoomPresentation(next);
        }
        return new() { roomControllers = house.roomControllers };
    }

    /// <summary>The wheel comes without its ad, for which the offer of more moves asks, too.</summary>
    static GachaScreenParams Wheel()
    {
        var place = new RewardedVideoMatch3LoseController();
        place.Dispose();
        return new() { RewardedVideoMatch3LoseController = place };
    }

    static SpecialProductOfferPopupParams Offer()
    {
        var (id, offer) = new SpecialProductOfferConfigBuilder(new SpecialProductOfferRemoteConfig()).GetAllSpecialProductOffersConfigById().First();
        return new()
        {
            offerId = id, productId = offer.productId!, rewards = offer.rewards!, offerPopupTitleLocaleKey = offer.offerPopupTitleLocaleKey!,
            displayedPercentageDiscount = offer.displayedPercentageDiscount, times = new(OfferTimeValues.Now, offer.offerDurationInMinutes * 60),
            beginPurchase = static () => false, purchaseCompleted = static (_, _) => { },
        };
    }
}
