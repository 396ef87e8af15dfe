using Lunvik.Core;
using Lunvik.House;
using ZKQuorl;
using ZKQuorl.Flow;
using ZKQuorl.Tests;
using static ZKQuorl.Flow.ZKMachinaStates;

namespace Game.Tests.Story;

public class ComicTests
{
    readonly FlowStage stage = new(
        FlowStage.Init(ZKMachinaTriggers.Map, MAP),
        new() { Name = MAP, Layer = ZKMachinaLayer.Scene, Screen = "Test/Screen", To = { [ZKMachinaTriggers.Introduction] = INTRODUCTION } },
        new() { Name = INTRODUCTION, Screen = "Screens/Introduction", HasSpecialBackKey = true, ShouldReturnToPreviousState = true });
    readonly ZKEventManager events = new();
    string ended = "";

    public ComicTests()
    {
        stage.World.WaitsForLoads = true;
        GameServices.RegisterService<IEventManager>(events);
        stage.Go(ZKMachinaTriggers.Map);
    }

    void Open(string name = "ComicIntroHouse02")
    {
        stage.Go(ZKMachinaTriggers.Introduction, new TimelineScreenParams
        {
            BundleName = "introduction", SceneName = name, ZkMachinaState = INTRODUCTION, AfterTimelineCallback = () => ended += "seen", SkipButtonCallback = () => ended += "skipped",
        });
        Pass();
    }

    void Pass()
    {
        // None of them falls on the end of a page's way.
        for (int i = 0; i < 60; i++) stage.World.Frame(.035f);
        stage.Rest();
    }

    static bool Waits => Scenes.Find<Timeline>()!.IsPaused;

    [Fact]
    public void Each_picture_waits_for_a_tap_and_the_last_one_leads_back()
    {
        Open();
        for (int picture = 1; picture <= 3; picture++)
        {
            Assert.True(Waits, $"picture {picture}");
            Assert.Equal(0, Scenes.Find<Timeline>()!.Object.Below("Pages").Children[picture - 1].Rect.AnchoredPosition.X);
            Assert.Equal("", ended);
            if (picture == 2) stage.Back();
            else events.DispatchEvent<FullScreenTouchEvent>();
            Pass();
        }
        Assert.Equal(("seen", "MAP", false), (ended, stage.Stack, Scenes.IsLoaded("ComicIntroHouse02")));
    }

    [Fact]
    public void The_back_key_shows_the_way_out()
    {
        Open();
        var skip = Scenes.Find<SkipButton>(inactive: true)!;
        Assert.False(skip.Object.Active);
        stage.Back();
        Assert.True(skip.Object.Active);
        skip.Get<Button>()!.Click();
        Pass();
        Assert.Equal(("skipped", "MAP"), (ended, stage.Stack));
    }

    [Fact]
    public void Without_its_file_a_comic_counts_as_seen()
    {
        Open("Nobody drew this");
        Assert.Equal(("seen", "MAP"), (ended, stage.Stack));
    }
}
