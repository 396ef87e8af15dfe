/*
 * Compares, word for word, the lines that GameAnalytics sends with the ones expected. The
 * constructor ties it to the reports and events of a Player and to a parameter hub that the tests
 * fill themselves. One test calls the senders, one asks the hub alone, and one dispatches game
 * events and reads the player properties that follow. Lines are read through Reports.Of, which
 * clears the list, runs one action and returns what that action added.
 */
using System.Reflection;
using Lunvik.Analytics;
using Lunvik.Core;
using Lunvik.Economy;
using Lunvik.General.Collection;
using Lunvik.House;
using Lunvik.Shop;
using ZKQuorl;
using ZKQuorl.Ads;
using ZKQuorl.Services;

namespace Game.Tests.Analytics;

public sealed class GameAnalyticsTests : IDisposable
{
    readonly Player player = new();
    /// <summary>
    /// Not the hub that Player registers as a service: shared values reach the events here just
    /// when a test puts them into this one.
    /// </summary>
    readonly GameAnalyticsParameterHub hub = new();
    readonly GameAnalytics analytics = new();

    /// <summary>
    /// Wired in the constructor because a field initializer can't use other instance fields. xUnit
    /// builds the class anew for each test, so no value in the hub and no report passes from one
    /// test to the next.
    /// </summary>
    public GameAnalyticsTests() => analytics.Initialize(player.Reports, hub, player.Events);

    public void Dispose() => player.Dispose();

    /// <summary>
    /// The hub holds ten values, but an event takes just those it names: decoration_finished ends
    /// with house_uid and house_order, and decoration_started has none of them. Where an event
    /// brings a key itself, the hub's value isn't added: stage_progression is sent with its own 9
    /// while the hub says 8.
    /// </summary>
    [Fact]
    public void EveryEventTellsItsOwnValuesAndThenTheSharedOnes()
    {
        // Each function returns the value of its own row, as the loop variables are new in each
        // round. The double 50d is sent as plain 50.
        foreach (var (key, value) in new (string, object)[]
        {
            ("house_uid", "1"), ("house_order", 2), ("room_uid", "1_kitchen"), ("room_global_order", 3), ("current_sc", 700), ("current_hc", 60),
            ("room_completion", 50d), ("stage_position", 8), ("last_unlocked_house_id", "2"), ("last_unlocked_house_completion", 0),
        }) hub.RegisterParameterAction(key, () => value);
        // LogDecorationFinished must say how much of the given set is owned, and the proxy's
        // answer is where items_set=[3,12] comes from. With a null set the line has neither set_id
        // nor items_set.
        GameServices.RegisterService<ICollectionCatalogModel>(DispatchProxy.Create<ICollectionCatalogModel, Sets>());
        // Two currencies make two lists in the same order, [120,5] and [SC,inspiration]. For a
        // thing that is owned already the types stay and the values become [0,0]; null prices
        // leave both texts empty, without brackets.
        DecorationPrice[] prices = [new(120, new(ZKCreditType.SC)), new(5, new(ZKCreditType.inspiration))];
        var set = new DecorationSetConfig { Id = "shells" };
        // The time-based reward is given no credit, so its type is told with its minutes: 30
        // becomes infinity_lives_30_minutes, with 30 as the quantity. The decoration event writes
        // the quantities as [50,30], the ad event without brackets and with the unit, as 50,30
        // min.
        DecorationRewardBundleConfig reward = new()
        {
            Name = "1_kitchen_1", Criterium = 2,
            Rewards = [new CreditReward { Credit = ZKCreditType.SC, Amount = 50 }, new TimeBasedReward { Amount = 30 }],
        };
        // Times and purchases are listed by category, with 0 for one that was not touched.
        // DailyOffer with 12.5, Bundles with a third and one section without a time give
        // [12.5,0.3333333,0]; the float is written with seven digits, not as 0.33333334. Two Free
        // and one VideoRewardedAd give [2,1,0,0].
        var visit = new ShopStatistics(ShopEntryPoint.GetMoreLives);
        visit.RegisterSectionTime(ShopSectionCategory.DailyOffer, 12.5f);
        visit.RegisterSectionTime(ShopSectionCategory.Bundles, 1 / 3f);
        visit.RegisterPurchase(ShopItemCategory.Free);
        visit.RegisterPurchase(ShopItemCategory.Free);
        visit.RegisterPurchase(ShopItemCategory.VideoRewardedAd);

        (string Expected, Action Sends)[] events =
        [
            ("decoration_started slot_key=[,1_kitchen,sofa,2] attempt=2", () => analytics.DecorationStarted().LogDecorationStarted(null, "1_kitchen", "sofa", 2)),
            ("decoration_finished slot_key=[1,1_kitchen,sofa,2] room_uid=1_kitchen room_order=1 slot_uid=sofa slot_decorate_order=4 decoration_uid=pearl "
                + "currency_spent_values=[120,5] currency_spent_types=[SC,inspiration] decoration_count=1 decoration_owned=0 scroll_use=1 "
                + "decoration_confirmed=1 decoration_clicked=3 set_id=shells items_set=[3,12] from_set=1 house_uid=1 house_order=2",
                () => analytics.DecorationFinished().LogDecorationFinished("1", "1_kitchen", "sofa", 2, 1, 4, "pearl", prices, 1, false, true, true, 3, set, new())),
            ("decoration_finished slot_key=[1,1_kitchen,sofa,2] room_uid=1_kitchen room_order=1 slot_uid=sofa slot_decorate_order=4 decoration_uid=pearl "
                + "currency_spent_values=[0,0] currency_spent_types=[SC,inspiration] decoration_count=2 decoration_owned=1 scroll_use=0 "
                + "decoration_confirmed=1 decoration_clicked=1 from_set=0 house_uid=1 house_order=2",
                () => analytics.DecorationFinished().LogDecorationFinished("1", "1_kitchen", "sofa", 2, 1, 4, "pearl", prices, 2, true, false, true, 1, null, null)),
            ("decoration_finished slot_key=[1,1_kitchen,sofa,2] room_uid=1_kitchen room_order=1 slot_uid=sofa slot_decorate_order=0 decoration_uid= "
                + "currency_spent_values= currency_spent_types= decoration_count=2 decoration_owned=0 scroll_use=0 "
                + "decoration_confirmed=0 decoration_clicked=0 from_set=0 house_uid=1 house_order=2",
                () => analytics.DecorationFinished().LogDecorationFinished("1", "1_kitchen", "sofa", 2, 1, 0, "", null, 2, false, false, false, 0, null, null)),
            ("decoration_reward deco_reward_id=1_kitchen_1 reward_type=[SC,infinity_lives_30_minutes] reward_qty=[50,30] sc_reward_delta=50 reward_criteria=2 "
                + "house_uid=1 house_order=2 room_uid=1_kitchen room_global_order=3 current_sc=700 current_hc=60 room_completion=50 stage_position=8",
                () => analytics.Reward().LogDecorationReward(50, reward)),
            ("stage_progression stage_position=9 last_unlocked_house_id=2 last_unlocked_house_completion=0 current_sc=700 current_hc=60",
                () => analytics.StageProgression().LogStageProgression(9)),
            ("narrative_steps_finished narrative_uid=film narrative_order=2 narrative_type=Cinematic skip_use=1 dialogue_steps_seen=0 dialogue_steps_totals=0",
                () => analytics.NarrativeFinished().LogFinishedCinematic("film", 2, true)),
            ("narrative_steps_finished narrative_uid=talk narrative_order=3 narrative_type=Dialogue skip_use=0 dialogue_steps_seen=4 dialogue_steps_totals=5",
                () => analytics.NarrativeFinished().LogFinishedDialogue("talk", 3, false, 4, 5)),
            ("survey_finished survey_uid=s survey_reward_types=[SC,HC,] survey_reward_values=[100,5,] auth_user_id=me",
                () => analytics.SurveyFinished().LogSurveyFinishedAnalytics("s", [new() { Type = ZKCreditType.SC, Amount = 100 }, new() { Type = ZKCreditType.HC, Amount = 5 }], "me")),
            ("survey_finished survey_uid=s survey_reward_types=[] survey_reward_values=[] auth_user_id=me",
                () => analytics.SurveyFinished().LogSurveyFinishedAnalytics("s", null, "me")),
            ("watched_rewarded_ad ad_reward_uid=lives ad_reward_types=SC,infinity_lives_30_minutes ad_reward_values=50,30 min ad_reward_count=1",
                () => analytics.RewardedVideoAnalytics.LogRewardedVideoAnalytics(new AdLocation("lives"), reward.Rewards)),
            ("watched_rewarded_ad ad_reward_uid=lives ad_reward_types= ad_reward_values= ad_reward_count=2",
                () => analytics.RewardedVideoAnalytics.LogRewardedVideoAnalytics(new AdLocation("lives"), [])),
            ("virtual_offer location=wheel rwd_ad_offer=1 rwd_ad_accepted=1 virtual_offer=1 credit_delta=5 transaction_source=gacha_reward transaction_credit=MoreMoves virtual_accepted=1",
                () => analytics.VirtualOfferAnalytics.LogVirtualOfferRewardedAd("wheel", true, true, true, 5, "gacha_reward", "MoreMoves", true)),
            ("iap_shop_close open_from=GetMoreLives section_time=[12.5,0.3333333,0] items_bought=[2,1,0,0]",
                () => analytics.ShopAnalytics.LogShopCloseAnalytics(visit)),
            ("house_unlocked house_uid=2 house_order=3", () => analytics.HouseUnlocked().LogHouseUnlocked("2", 3)),
            ("room_unlocked room_uid=1_bath room_order=2 house_uid=1 house_order=2", () => analytics.RoomUnlocked().LogRoomUnlocked("1_bath", 2, "1")),
            ("slot_unlocked slot_uid=sofa room_uid=1_kitchen room_order=1 house_uid=1 house_order=2", () => analytics.SlotUnlocked().LogSlotUnlocked("sofa", "1_kitchen", 1)),
        ];
        // The senders run just here, one at a time. Comparing with a list of one line also fails
        // when a call sends nothing or a second event.
        foreach (var (expected, sends) in events) Assert.Equal([expected], player.Reports.Of(sends));
    }

    [Fact]
    public void SharedValuesAreAskedForWhenTheyAreSent()
    {
        // Counts how often the function is asked, so the numbers below show that the hub keeps no
        // earlier answer: 1, then 2, then 3 when the list is filled.
        int stories = 0;
        Assert.True(hub.RegisterParameterAction("narrative_order", () => ++stories));
        // A key that is taken stays with its first function and the call says false; had the
        // second one won, 99 would show up below.
        Assert.False(hub.RegisterParameterAction("narrative_order", () => 99));
        Assert.True(hub.RegisterParameterAction("house_completion", () => .5f));
        Assert.Equal((1, 2), (hub.GetKeyValue("narrative_order"), hub.GetKeyValue("narrative_order")));

        List<AnalyticsParameter> sent = [new("own", "text")];
        // Adds to the end of the list, after what is there. The unknown key is passed over, and so
        // is house_completion, whose function gives a float; the double room_completion in the
        // test above is sent.
        hub.FillMultipleAnalyticsParameters(["house_completion", "unknown", "narrative_order"], sent);
        Assert.Equal("own=text narrative_order=3", string.Join(' ', sent));

        // Removal tells whether there was something to remove. Afterwards reading the key gives
        // null instead of throwing.
        Assert.True(hub.UnregisterParameterAction("narrative_order"));
        Assert.False(hub.UnregisterParameterAction("narrative_order"));
        Assert.Null(hub.GetKeyValue("narrative_order"));
    }

    /// <summary>
    /// Each row pairs one event with the exact properties it must set, in order. The unlocked house
    /// is told by its number, 2, and not by its id, 3; the room by both, as 1_bath,3. Slots are
    /// reported for the last unlocked room alone, so the first of the two slot events leaves no
    /// line.
    /// </summary>
    [Fact]
    public void WhatIsKnownOfAPlayerFollowsTheGame()
    {
        (string[] Expected, ZKEvent Happened)[] changes =
        [
            (["m3_game_level: 6"], new Match3StageEvent { CurrentStage = 6 }),
            (["current_sc: 300", "current_hc: 60"], new CurrencyAmountChangeEvent { CurrentSC = 300, CurrentHC = 60 }),
            (["boosters_values: [2,0,1]"], new BoosterAmountEvent
            {
                BoosterValues = new Dictionary<ZKCreditType, int> { [ZKCreditType.pre_double_area_2] = 2, [ZKCreditType.pre_row_column] = 0, [ZKCreditType.in_remove_cross] = 1 },
            }),
            (["lives: [5, 0]"], new LivesAmountChangeEvent { CurrentLives = 5 }),
            (["last_house_unlocked: 2"], new PersistedUnlockHouseEvent { HouseId = "3", GlobalUnlockOrder = 2 }),
            (["last_room_unlocked: 1_bath,3"], new PersistedUnlockRoomEvent { RoomId = "1_bath", LocalUnlockOrder = 3 }),
            ([], new RoomSlotsStatusEvent { EquippedSlotsCount = 1 }),
            (["slots_status: 1,2,6"], new RoomSlotsStatusEvent { EquippedSlotsCount = 1, UnlockedSlotsCount = 2, TotalSlotsCount = 6, IsLastUnlockedRoom = true }),
            (["deco_reward_lvl: 4", "deco_reward_pending: 1"], new ChangedRewardProgression { RewardGivenCount = 4, NextRewardRemainingSlotsCount = 1 }),
        ];
        foreach (var (expected, happened) in changes) Assert.Equal(expected, player.Reports.Of(() => player.Events.DispatchEvent(happened)));
    }

    /// <summary>Knows nothing but how far a set is.</summary>
    public class Sets : DispatchProxy
    {
        /// <summary>
        /// The answer is the same whatever method was asked for, so a method with another return
        /// type would fail on the cast. 3 of 12 is the quarter given first. DispatchProxy derives a
        /// type from this class at run time, so the class must stay unsealed.
        /// </summary>
        protected override object? Invoke(MethodInfo? asked, object?[]? arguments) => new DecorationSetProgressStats(.25f, 3, 12);
    }
}
