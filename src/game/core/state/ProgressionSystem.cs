/*
 * Brings together the systems for levels, houses, decorations, rewards and purchases, and reports
 * their state to analytics. The constructor takes the level system and the balance economy from
 * GameServices, so both must be registered before, and builds the others itself. Init comes
 * afterwards: it gives GameProgression its houses and registers the analytics parameters.
 */
using Lunvik.Analytics;
using Lunvik.Economy;
using Lunvik.House;
using static Lunvik.Analytics.AnalyticsConstants;

namespace Lunvik.Persistence;

/// <summary>Everything that grows while the player plays and decorates.</summary>
public sealed class ProgressionSystem
{
    public readonly IMatch3System match3System;
    public readonly IHouseSystem houseSystem;
    public readonly IDecorationSystem decorationSystem;
    public readonly IRewardSystem rewardSystem;
    public readonly GameProgression GameProgression;
    public readonly IGameBalanceEconomy GameBalanceEconomy;
    public readonly DecorationCatalog DecorationCatalog;
    public readonly DecorationPurchases DecorationPurchases;

    public ProgressionSystem(ICreditsSystem credits, IZKMachina flow)
    {
        // House, decoration and reward systems share this one database.
        var database = GameDatabase.GetInstance();
        match3System = GameServices.GetService<IMatch3System>()!;
        houseSystem = new HouseSystem(database, GameServices.GetService<IEventManager>()!);
        decorationSystem = new DecorationSystem(database);
        rewardSystem = new RewardSystem(database, credits, new DecorationRewardRemoteConfig(LunvikConstants.DECORATION_REWARDS_REMOTE_CONFIG_KEY), flow);
        GameBalanceEconomy = GameServices.GetService<IGameBalanceEconomy>()!;
        GameProgression = new();
        DecorationCatalog = new(new DecorationRemoteConfig(LunvikConstants.DECORATION_REMOTE_CONFIG_KEY));
        // The source needs the decoration system, which therefore has to be built before the
        // catalogue is filled.
        DecorationCatalog.AddSource(new ResourcesDecorationSource(decorationSystem));
        DecorationPurchases = new(credits, houseSystem);
    }

    public void Init()
    {
        // Goes before the registrations, since the completion parameter asks GameProgression and
        // would otherwise find it without houses.
        GameProgression.Init(houseSystem, HouseCatalog.Instance);
        var hub = GameServices.GetService<IGameAnalyticsParameterHub>()!;
        // Functions are handed over instead of values, so that a report can carry the state at the
        // time it asks and not that of the start.
        hub.RegisterParameterAction(STAGE_POSITION, () => match3System.GetMatch3Level());
        hub.RegisterParameterAction(LAST_UNLOCKED_HOUSE_ID, houseSystem.GetLastUnlockedHouse);
        hub.RegisterParameterAction(LAST_UNLOCKED_ROOM_ID, houseSystem.GetLastUnlockedRoom);
        hub.RegisterParameterAction(LAST_UNLOCKED_HOUSE_ORDER, () => houseSystem.GetHouseUnlockOrder(houseSystem.GetLastUnlockedHouse()));
        hub.RegisterParameterAction(LAST_UNLOCKED_ROOM_GLOBAL_ORDER, () => houseSystem.GetRoomUnlockOrder(houseSystem.GetLastUnlockedRoom()));
        hub.RegisterParameterAction(LAST_UNLOCKED_HOUSE_COMPLETION, GetLastUnlockedHouseCompletion);
    }

    object GetLastUnlockedHouseCompletion()
    {
        // Without progress for the last house the report gets 0, boxed as an int, while the result
        // below is boxed as a double: a cast to one of them doesn't fit both.
        if (GameProgression.GetHouseProgression(houseSystem.GetLastUnlockedHouse()) is not { } house) return 0;
        // Reports have always counted in single precision: 3 of 10 are 31 %.
        float percent = house.GetHousePercentage() * 100;
        // Rounds up, so a house that has been begun never reports 0: one third gives 33.33 and so
        // 34, while one half is exact and stays 50.
        return (double)MathF.Ceiling(percent);
    }
}
