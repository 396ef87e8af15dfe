using Lunvik.DailyRewards.Data;
using Lunvik.Economy;

namespace Lunvik.DailyRewards;

/// <summary>One day of the row, and what it brings.</summary>
public sealed class DailyItemStruct
{
    public required int ItemDay { get; init; }
    public required List<RewardBaseGachaConfigEntry> DailyRewards { get; init; }
    public bool IsRedeemed { get; set; }
    public DateTime RedeemDate { get; set; }

    /// <summary>Leaves out what can't be given.</summary>
    public List<RewardBase> GetRewards() => RewardPrizesRemoteConfigEntry.ConvertWhatCanBeGiven(DailyRewards.SelectMany(static e => e.Rewards), $"day {ItemDay}");
}

/// <summary>A row of days, drawn ahead. Each UTC day brings the next gift, however long the player was away.</summary>
public sealed class DailyRewardsModel
{
    const string LastClaimDate = "DailyRewardsLastClaimDate", LastClaimedDay = "DailyRewardsLastClaimedDay";
    const int MostUses = 2, MostDraws = 100;

    readonly IGameDatabase gameDatabase;
    readonly IDateTimeProvider dateTimeProvider;
    readonly ICreditsSystem credits;

    public DailyRewardsModel(IDailyRewardsRemoteConfig remoteConfig, IGameDatabase gameDatabase, IDateTimeProvider dateTimeProvider, ICreditsSystem credits)
    {
        (RemoteConfig, this.gameDatabase, this.dateTimeProvider, this.credits) = (remoteConfig, gameDatabase, dateTimeProvider, credits);
        LoadDailyRewardData(remoteConfig.GetDailyRewardsCycleCount());
    }

    public IDailyRewardsRemoteConfig RemoteConfig { get; }
    public List<DailyItemStruct> CycleDailyItems { get; private set; } = [];

    /// <summary>The one that is given next, or has just been given.</summary>
    public DailyItemStruct? CurrentDailyItem { get; private set; }
    public int CurrentDay => CurrentDailyItem?.ItemDay ?? 0;

    public void LoadDailyRewardData(int dailyCycleCount)
    {
        CycleDailyItems = gameDatabase.GetDailyRewardsDaoList().ConvertAll(Read);
        if (CycleDailyItems.TrueForAll(static d => d.IsRedeemed)) ShuffleDailyCycle(dailyCycleCount);
        CurrentDailyItem = CycleDailyItems.Where(static d => !d.IsRedeemed).MinBy(static d => d.ItemDay);
    }

    DailyItemStruct Read(DailyRewardsDAO row)
    {
        var date = row.RedeemDate;
        // The game may have ended between the gift and its row.
        if (date == default && row.ItemDay == ZKPlayerPrefs.Get(LastClaimedDay, 0)) date = new(ZKPlayerPrefs.Get(LastClaimDate, 0L));
        return new()
        {
            ItemDay = row.ItemDay,
            DailyRewards = [.. row.RewardsIds.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(GetDailyRewardEntryById).OfType<RewardBaseGachaConfigEntry>()],
            RedeemDate = date,
            // A gift of a later date counts as not given: the player's clock was wrong then.
            IsRedeemed = date != default && dateTimeProvider.CompareDates(date, dateTimeProvider.UtcNow) <= 0,
        };
    }

    RewardBaseGachaConfigEntry? GetDailyRewardEntryById(string id) =>
        RemoteConfig.GetTierAGachaConfig().ConfigEntries.Concat(RemoteConfig.GetTierBGachaConfig().ConfigEntries).FirstOrDefault(e => e.Id == int.Parse(id));

    void ShuffleDailyCycle(int dailyCycleCount)
    {
        CycleDailyItems = [];
        if (dailyCycleCount < 1) return;
        var ordinary = new RewardBaseGachaDrawer(RemoteConfig.GetTierBGachaConfig());
        List<RewardBaseGachaConfigEntry> drawn = [];
        while (drawn.Count < dailyCycleCount - 1) drawn.Add(DrawNext(ordinary, drawn));
        drawn.Add(new RewardBaseGachaDrawer(RemoteConfig.GetTierAGachaConfig()).DrawRewardEntry());
        CycleDailyItems = [.. drawn.Select(static (entry, i) => new DailyItemStruct { ItemDay = i + 1, DailyRewards = [entry] })];
        ZKPlayerPrefs.Set(LastClaimedDay, 0);
        RegisterDailyCycle();
    }

    /// <summary>Neither yesterday's gift again nor one for the third time, as long as there are others.</summary>
    static RewardBaseGachaConfigEntry DrawNext(RewardBaseGachaDrawer drawer, List<RewardBaseGachaConfigEntry> before)
    {
        var entry = drawer.DrawRewardEntry();
        for (int again = 0; again < MostDraws && IsRepeated(entry); again++) entry = drawer.DrawRewardEntry();
        return entry;

        bool IsRepeated(RewardBaseGachaConfigEntry drawn) => drawn.Id == before.LastOrDefault()?.Id || before.Count(e => e.Id == drawn.Id) >= MostUses;
    }

    void RegisterDailyCycle() => gameDatabase.SaveTogether(() =>
    {
        gameDatabase.ClearTable<DailyRewardsDAO>();
        gameDatabase.InsertData(CycleDailyItems.ConvertAll(static day => new DailyRewardsDAO
        {
            ItemDay = day.ItemDay, RedeemDate = day.RedeemDate, RewardsIds = string.Concat(day.DailyRewards.Select(static e => $"{e.Id},")),
        }));
    });

    public bool CheckDailyReward() => RemoteConfig.GetRemoteToggle() && IsUnlocked && CurrentDailyItem is not null && CanRedeemToday() && CanBeKept;

    bool IsUnlocked => GameServices.GetService<IMatch3System>()!.GetMatch3Level() + 1 >= RemoteConfig.GetStageToUnlockFeature();

    /// <summary>While the disk is full, the gift waits.</summary>
    bool CanBeKept => credits.SaveTogether(static () => { });

    /// <summary>The date is kept outside the row, too: a new one begins without any.</summary>
    bool CanRedeemToday()
    {
        var today = dateTimeProvider.GetUtcTodayDate();
        return ZKPlayerPrefs.Get(LastClaimDate, 0L) != today.Ticks && !CycleDailyItems.Exists(d => d.IsRedeemed && d.RedeemDate.Date.Ticks == today.Ticks);
    }

    public bool ToggleFeatureByCurrentDay(string daysString) => daysString.Split(',').Any(day => int.TryParse(day, out int number) && number == CurrentDay);
    public bool CanLoadRewardedAds() => ToggleFeatureByCurrentDay(RemoteConfig.GetAdsOfferDays());

    /// <summary>Gives what the day holds. Even without a gift the day counts as over.</summary>
    public void ReceiveDailyReward()
    {
        if (CurrentDailyItem is not { } item || !CanRedeemToday()) return;
        var today = dateTimeProvider.GetUtcTodayDate();
        bool isGiven = credits.SaveOrTakeBack(() =>
        {
            item.GetRewards().ForEach(static r => r.GiveReward());
            ZKPlayerPrefs.Set(LastClaimDate, today.Ticks);
            ZKPlayerPrefs.Set(LastClaimedDay, item.ItemDay);
        });
        if (!isGiven) return;
        (item.IsRedeemed, item.RedeemDate) = (true, today);
        RegisterDailyCycle();
    }

    public List<RewardBase> GetRewardsFromTierHC() => Draw(RemoteConfig.GetTierHCGachaConfig());
    public List<RewardBase> GetRewardsFromTierAds() => Draw(RemoteConfig.GetTierAdsGachaConfig());

    static List<RewardBase> Draw(RewardBaseGachaConfig tier) => new RewardBaseGachaDrawer(tier).DrawReward() ?? [];
}
