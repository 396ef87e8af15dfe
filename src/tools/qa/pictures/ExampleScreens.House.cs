using Lunvik.Economy;
using Lunvik.General.Collection;
using Lunvik.House;
using Lunvik.Persistence;
using Lunvik.SpecialProductOffer;

namespace Lunvik.QA;

// What shows the open house, and what may not be due.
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

    /// <summary>The next room opens, if one is still locked. As it counts as presented, nothing comes after it.</summary>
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

    /// <summary>Without its ad: the offer of more moves asks for the same one.</summary>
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
