using Lunvik.Core;
using Lunvik.Economy;
using Lunvik.House;
using Lunvik.Persistence;
using ZKQuorl;
using ZKQuorl.Flow;

namespace Game.Tests.Story;

public sealed class NarrativeTests : IDisposable
{
    readonly Player player = new(("bundles/narrativemap/bundle.json", "{}"), ("bundles/narrativemap/NarrativeMap.json", """
        { "$type": "NarrativeMap", "map": [
            { "trigger": { "type": "UnlockRoom", "supportInfo": "kitchen" }, "narrativeBundle": { "assetBundleName": "dialogues", "narrativeName": "Soup", "targetState": "HOUSE" } },
            { "trigger": { "type": "DecorateSlot", "supportInfo": "bed" }, "narrativeBundle": { "assetBundleName": "dialogues", "narrativeName": "Bed", "targetState": "HOUSE", "canQuitGame": true } },
            { "trigger": { "type": "Onboarding", "supportInfo": "hello" }, "narrativeBundle": { "assetBundleName": "dialogues", "narrativeName": "Hello", "targetState": "HOUSE" } },
            { "trigger": { "type": "Cinematic", "supportInfo": "film" }, "narrativeBundle": { "assetBundleName": "dialogues", "narrativeName": "Film", "targetState": "CINEMATIC" } }
        ] }
        """));
    ZKMachinaMockImplementation flow = new();

    public NarrativeTests() => Open();

    public void Dispose() => player.Dispose();

    void Open() => new NarrativeDispatcher(flow = new()).Initialize(new NarrativeSystem(), player.Events, null);

    void Restart()
    {
        player.Start();
        Open();
    }

    string Told => string.Join(' ', flow.Triggers.Select(t => $"{t.Trigger}:{((FlowvineDialogParams)t.Parameters!).DialogSceneName}"));

    [Fact]
    public void Each_thing_is_said_once()
    {
        for (int i = 0; i < 2; i++)
        {
            player.Events.DispatchEvent(new UnlockRoomEvent { RoomId = "kitchen" });
            player.Events.DispatchEvent(new UnlockRoomEvent { RoomId = "cellar" });
            player.Events.DispatchEvent(new DecorateSlotEvent { SlotId = "bed", IsFirstTime = i > 0 });
        }
        Assert.Equal("Dialog:Soup DialogOnboard:Bed", Told);
        Assert.Equal("kitchen", Assert.IsType<FlowvineDialogParams>(flow.Triggers[0].Parameters).SupportInfo);
        // Nobody has a dialogue for the cellar, and if somebody writes one, it's too late for this player.
        Assert.True(new NarrativeSystem().HasPlayedTrigger(EventTrigger.EventTriggerType.UnlockRoom, "cellar"));
    }

    [Fact]
    public void What_must_be_heard_comes_again_when_the_game_was_closed_in_its_middle()
    {
        player.Events.DispatchEvent(new DecorateSlotEvent { SlotId = "bed", IsFirstTime = true });
        player.Events.DispatchEvent(new OnboardingEvent { NarrativeId = "hello" });
        Restart();
        Assert.Equal("Dialog:Hello", Told);

        // Who asks for it now waits for the one that is on its way.
        var again = new OnboardingEvent { NarrativeId = "hello" };
        player.Events.DispatchEvent(again);
        Assert.Equal((true, "Dialog:Hello"), (again.IsTold, Told));

        new NarrativeSystem().HasShownNarrativeCompletely("dialogues", "Hello");
        Restart();
        var late = new OnboardingEvent { NarrativeId = "hello" };
        player.Events.DispatchEvent(late);
        Assert.Equal((false, ""), (late.IsTold, Told));
    }

    [Fact]
    public void No_film_waits_for_what_was_cut_short_in_an_earlier_one()
    {
        var first = new CinematicNarrativeEvent("film");
        player.Events.DispatchEvent(first);
        Assert.Equal((true, "Dialog:Film"), (first.IsTold, Told));
        Restart();
        var second = new CinematicNarrativeEvent("film");
        player.Events.DispatchEvent(second);
        Assert.Equal((false, ""), (second.IsTold, Told));
    }

    sealed class Rating : IRatingController
    {
        public int Asked;
        public bool ShowRatingPopup(ZKMachinaStates state) => ++Asked > 0;
        public void ShowRatingPopupByProgression(int level) { }
        public void DismissRating() { }
        public void GoToRating() { }
        public void NeverRate() { }
    }

    [Fact]
    public void The_player_is_asked_for_a_rating_once_after_a_finished_room()
    {
        var rating = new Rating();
        GameServices.RegisterService<IRatingController>(rating);
        player.Events.DispatchEvent(new PostUnlockRoomEvent { RoomId = "1" });
        player.Events.DispatchEvent(new PostMasteredRoomEvent { RoomId = "1" });
        for (int i = 0; i < 2; i++) player.Events.DispatchEvent(new PostUnlockRoomEvent { RoomId = "2" });
        Assert.Equal(1, rating.Asked);
    }
}
