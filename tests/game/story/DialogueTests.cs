using Lunvik.Core;
using Lunvik.House;
using ZKQuorl;
using ZKQuorl.Flow;
using ZKQuorl.Tests;
using static ZKQuorl.Flow.ZKMachinaStates;
using static ZKQuorl.Flow.ZKMachinaTriggers;

namespace Game.Tests.Story;

public class DialogueTests
{
    readonly FlowStage stage = new(
        FlowStage.Init(ZKMachinaTriggers.House, HOUSE),
        new() { Name = HOUSE, Layer = ZKMachinaLayer.Scene, Screen = "Test/Screen", To = { [Dialog] = DIALOG } },
        new()
        {
            Name = DIALOG, Screen = "Screens/Dialog", Stackable = true, KeepPreviousStateVisibleOnStack = true, HasSpecialBackKey = true, ShouldReturnToPreviousState = true,
            To = { [ZKMachinaTriggers.House] = HOUSE },
        });
    readonly ZKEventManager events = new();
    FlowvineDialogScreen? left;

    public DialogueTests()
    {
        stage.World.WaitsForLoads = true;
        GameServices.RegisterService<IEventManager>(events);
        stage.Flow.AddStateListener(DIALOG, StateCallback.OnExit, s => left = s as FlowvineDialogScreen);
        stage.Go(ZKMachinaTriggers.House);
    }

    void Open(string name, bool canQuit = false) => stage.Go(Dialog, new FlowvineDialogParams { AssetBundleName = "dialogues", DialogSceneName = name, CanQuitGame = canQuit });

    [Fact]
    public void A_tap_finishes_the_line_and_the_next_one_goes_on()
    {
        int before = stage.BackActions;
        Open("FirstSofa");
        var talk = Scenes.Find<Talk>()!;
        for (int line = 1; line <= 3; line++)
        {
            Assert.Equal($"talk_first_sofa_{line}", talk.Words.Term);
            Assert.True(talk.Letters.Written < 10);
            events.DispatchEvent<FullScreenTouchEvent>();
            Assert.Equal(float.PositiveInfinity, talk.Letters.Written);
            events.DispatchEvent<FullScreenTouchEvent>();
        }
        events.DispatchEvent<FullScreenTouchEvent>();
        stage.Rest();
        Assert.Equal(("HOUSE", false, before), (stage.Stack, left!.IsDialogSkipped, stage.BackActions));
        Assert.False(Scenes.IsLoaded("FirstSofa") || BundleResources.IsBundleLoaded("dialogues"));
    }

    [Theory]
    [InlineData(false, "HOUSE DIALOG")]
    [InlineData(true, "HOUSE")]
    public void The_back_key_leaves_only_what_may_be_missed(bool canQuit, string then)
    {
        Open("FirstSofa", canQuit);
        stage.Back();
        stage.Back();
        Assert.Equal(then, stage.Stack);
    }

    [Fact]
    public void Whoever_ends_it_and_how_often_only_the_dialogue_closes()
    {
        Open("FirstCatalogue");
        events.DispatchEvent(new EndDialogEvent { IsSkipped = true });
        events.DispatchEvent<EndDialogEvent>();
        stage.Rest();
        Assert.Equal(("HOUSE", true), (stage.Stack, left!.IsDialogSkipped));
    }

    [Theory]
    [InlineData("Nobody wrote this")]
    [InlineData("../housesbundle/House1")]
    public void Without_its_file_a_dialogue_closes_by_itself(string name)
    {
        Open(name);
        Assert.Equal("HOUSE", stage.Stack);
    }
}
