using Lunvik.Analytics;
using Lunvik.Economy;
using Lunvik.House;
using Lunvik.Shop;

namespace Lunvik.Home;

/// <summary>Offers the services that a house needs beside its own rules. They begin anew with each home screen.</summary>
static class HomeServices
{
    public static void Offer()
    {
        OfferTheStory();
        var houses = GameStatus.Instance.ProgressionSystem.houseSystem;
        var presentations = new RoomPresentationDispatcher(ZKMachina.Instance);
        presentations.Initialize(houses);
        Replace<IRoomPresentationDispatcher>(presentations);
        var conclusions = new RoomConclusionDispatcher(ZKMachina.Instance);
        conclusions.Initialize(houses);
        Replace<IRoomConclusionDispatcher>(conclusions);
        var quests = new QuestManager(GameServices.GetService<IEventManager>()!);
        Replace<IQuestManager>(quests);
        quests.Init();
        var shop = new ShopController(ZKApp.Shop, GameDatabase.GetInstance(), ZKMachina.Instance, GameStatus.Instance);
        Replace<IShopController>(shop);
        shop.Init();
    }

    /// <summary>The dispatcher of stories is made only once: it goes on listening, and what it has to tell already waits for its moment.</summary>
    static void OfferTheStory()
    {
        if (GameServices.HasService<INarrativeDispatcher>()) return;
        var story = new NarrativeDispatcher(ZKMachina.Instance);
        story.Initialize(GameStatus.Instance.NarrativeSystem, GameServices.GetService<IEventManager>()!, GameServices.GetService<IGameAnalytics>());
        GameServices.RegisterService<INarrativeDispatcher>(story);
    }

    /// <summary>The old service must not go on listening.</summary>
    static void Replace<T>(T service) where T : class
    {
        (GameServices.GetService<T>() as IDisposable)?.Dispose();
        GameServices.RegisterService(service);
    }
}
