using Lunvik.Analytics;
using Lunvik.House;

namespace Lunvik.Economy;

public sealed record DecorationRewardRoomParams(string RoomId, int TotalRoomSlots, int EquippedSlots, bool IsLastRoomInHouse);

/// <summary>Gives a room's rewards as it is decorated, and moves the bar that leads to the next one.</summary>
public sealed partial class DecorationRewardSystem
{
    readonly IEventManager eventManager;
    readonly IGameDatabase database;
    readonly ICreditsSystem credits;
    readonly IDecorationRewardRemoteConfig remoteConfig;
    readonly IZKMachina flow;

    Dictionary<string, DecorationRewardBundleList> cachedRewardConfigs = [];
    DecorationRewardRoomParams? room;
    DecorationRewardBundleConfig? currentReward, nextReward;

    public DecorationRewardSystem(IEventManager currentEventManager, IGameDatabase db, ICreditsSystem credits, IDecorationRewardRemoteConfig remoteConfig, IZKMachina flow)
    {
        (eventManager, database, this.credits, this.remoteConfig, this.flow) = (currentEventManager, db, credits, remoteConfig, flow);
        paid = new("LastDecorationRewardPaid", name => db.GetRewardDao(name) is { WasClaimed: true }, name => db.InsertData(new RewardDAO { RewardId = name, WasClaimed = true }));
        paid.Finish();
        eventManager.AddEventListener<MilestoneSlotEvent>(OnSlotEquipped);
        eventManager.AddEventListener<FinishSlotFeedbackAnimationEvent>(OnFinishFeedbackAnimation);
        eventManager.AddEventListener<RoomConclusionAnimationFinishedEvent>(_ =>
        {
            Bar?.ResetBar();
            eventManager.DispatchEvent<RewardSeenEvent>();
        });
    }

    /// <summary>A house opens. What was reached but never given, as after a crash, comes now and in silence.</summary>
    public void Init(string initialHouseId, DecorationRewardRoomParams current)
    {
        CacheRewardConfigs(initialHouseId);
        room = null;
        if (current.RoomId != "")
        {
            UpdateDecorationRewardRoom(current);
            GiveWhatIsReached(current);
        }
        // The counters may still hold back what a player got who left before the celebration.
        eventManager.DispatchEvent<RewardSeenEvent>();
        ShowBar(GameServices.GetService<IHouseCatalog>()?.GetHouse(initialHouseId)?.CustomerIcon);
    }

    public void UpdateDecorationRewardRoom(DecorationRewardRoomParams current)
    {
        room = current;
        currentReward = Milestones(current.RoomId)?.Current;
        nextReward = Milestones(current.RoomId)?.Next;
    }

    public DecorationRewardBundleConfig? GetRoomConclusionReward(string roomId) => Milestones(roomId)?.RoomConclusionReward;

    /// <summary>A finished room has reached all its rewards, whatever they ask for.</summary>
    public DecorationRewardBundleConfig? CheckForMilestoneReward(string targetRoomId, int requiredSlotsEquipped) =>
        Milestones(targetRoomId)?.Next is { } next && (requiredSlotsEquipped == room?.TotalRoomSlots || !next.IsFinalRoomReward && requiredSlotsEquipped >= next.Criterium)
            ? next : null;

    DecorationRewardBundleList? Milestones(string roomId) => cachedRewardConfigs.GetValueOrDefault(roomId);

    void OnSlotEquipped(MilestoneSlotEvent slot)
    {
        if (room is null || slot.RoomId != room.RoomId) return;
        room = room with { EquippedSlots = slot.EquippedSlotsCount };
        toPercentage = GetCurrentMilestonePercentage();
        eventManager.DispatchEvent(new ChangedRewardProgression
        {
            RewardGivenCount = database.GetRewardTable().Count,
            NextRewardRemainingSlotsCount = GetCurrentMilestoneRemainingSlotsCount(),
        });
        int coins = Coins;
        if (GiveWhatIsReached(room) is not { } reached) return;
        // The end of a room has a celebration that shows its reward; the end of the house has another.
        shouldShowReward = !reached.IsFinalRoomReward || room.IsLastRoomInHouse;
        eventManager.DispatchEvent(new RewardHeldBackEvent { Reward = reached });
        GameServices.GetService<IGameAnalytics>()?.Reward().LogDecorationReward(Coins - coins, reached);
    }

    /// <summary>Gives more than one reward if the disk was full before, and answers the last.</summary>
    DecorationRewardBundleConfig? GiveWhatIsReached(DecorationRewardRoomParams where)
    {
        DecorationRewardBundleConfig? last = null;
        while (paid.Finish() && CheckForMilestoneReward(where.RoomId, where.EquippedSlots) is { } reached && GiveRewardBundle(reached)) last = currentReward = reached;
        nextReward = Milestones(where.RoomId)?.Next;
        return last;
    }

    static int Coins => GameServices.GetService<IGameAnalyticsParameterHub>()?.GetKeyValue(AnalyticsConstants.CURRENT_SC) as int? ?? 0;
}
