using Lunvik.Economy;
using Lunvik.House;
using Lunvik.Persistence;
using ZKQuorl;
using ZKQuorl.Flow;
using ZKQuorl.Services;
using ZKQuorl.Tests;
using static ZKQuorl.Flow.ZKMachinaStates;
using static ZKQuorl.Flow.ZKMachinaTriggers;

namespace Game.Tests.House;

/// <summary>What a room shows when it opens and when it is finished.</summary>
public sealed class RoomScreenTests : IDisposable
{
    const string Room = "1_bedroom";

    readonly FlowStage stage = new(
        FlowStage.Init(ZKMachinaTriggers.House, HOUSE),
        new() { Name = HOUSE, Layer = ZKMachinaLayer.Scene, Screen = "Test/Screen", To = { [RoomPresentation] = ROOM_PRESENTATION, [RoomConclusion] = ROOM_CONCLUSION } },
        new() { Name = ROOM_PRESENTATION, Screen = "Screens/RoomPresentation", HasSpecialBackKey = true, ShouldReturnToPreviousState = true },
        new() { Name = ROOM_CONCLUSION, Screen = "Screens/RoomConclusion", HasSpecialBackKey = true, ShouldReturnToPreviousState = true });
    readonly ZKEventManager events = new();
    readonly GameDatabase database;
    readonly HouseSystem houses;
    readonly int backActions;

    public RoomScreenTests()
    {
        GameServices.RegisterService<IEventManager>(events);
        ZKApp.Audio = new ZKAudio();
        houses = new(database = GameDatabase.GetInstance(), events);
        stage.Go(ZKMachinaTriggers.House);
        backActions = stage.BackActions;
    }

    public void Dispose()
    {
        stage.World.Quit();
        database.Dispose();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_room_counts_as_presented_once_its_board_was_left_or_when_it_has_none(bool hasPictures)
    {
        using var presentations = new RoomPresentationDispatcher(ZKMachina.Instance);
        presentations.Initialize(houses);
        presentations.ShowPresentation(new()
        {
            RoomId = Room, HouseSystem = houses, RoomPlan = hasPictures ? Sprite.At("house/plan-1_bedroom") : null, RoomSpotlighPhoto = Template.At("Houses/Mess/Boxes"),
            PantoneColors = ["#ff0000", "#00ff00"],
        });
        stage.Rest();
        Assert.Equal((hasPictures ? "HOUSE ROOM_PRESENTATION" : "HOUSE", !hasPictures), (stage.Stack, houses.IsRoomPresented(Room)));
        // The first time only hurries what drops onto it.
        for (int times = 0; hasPictures && times < 2; times++) stage.Back();
        Assert.Equal(("HOUSE", true, backActions), (stage.Stack, houses.IsRoomPresented(Room), stage.BackActions));
    }

    [Fact]
    public void Nobody_leaves_a_finished_room_before_its_rewards_were_seen()
    {
        using var conclusions = new RoomConclusionDispatcher(ZKMachina.Instance);
        conclusions.Initialize(houses);
        conclusions.ShowConclusion(new() { RoomId = Room, RewardsBundle = new() { Rewards = [new CreditReward { Credit = ZKCreditType.HC, Amount = 1 }, new CreditReward { Credit = ZKCreditType.SC, Amount = 2 }] } });
        for (int frames = 0; frames < 75; frames++) stage.World.Frame(.02f);
        stage.Back();
        Assert.Equal(("HOUSE ROOM_CONCLUSION", false), (stage.Stack, houses.IsRoomConclusionShown(Room)));
        stage.Back();
        Assert.Equal(("HOUSE", true, backActions), (stage.Stack, houses.IsRoomConclusionShown(Room), stage.BackActions));
    }
}
