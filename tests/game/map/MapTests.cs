using Lunvik.House;
using Lunvik.Map;
using Lunvik.Persistence;
using ZKQuorl;
using ZKQuorl.Flow;
using static ZKQuorl.Flow.ZKMachinaStates;

namespace Game.Tests.Map;

public sealed class MapTests(AtHome game) : IClassFixture<AtHome>
{
    static MapScrollController Houses => Scenes.Find<MapScrollController>()!;
    static ScrollView List => Houses.Get<ScrollView>()!;

    void GoToMap(ZKMachinaStates arrives)
    {
        ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.Map);
        game.Arrive(arrives);
    }

    [Fact]
    public void A_new_house_tells_its_story_once_before_anybody_goes_in()
    {
        var progress = GameStatus.Instance.ProgressionSystem;
        progress.houseSystem.SetHouseIntroComicSeen("1");
        progress.houseSystem.SetHouseMastered("1");
        progress.GameProgression.UnlockNextHouse("1");
        GoToMap(INTRODUCTION);
        Assert.Equal(["Season", "HouseDone", "HouseUnderWay", "HouseLocked", "HouseComingSoon", "HouseComingSoon", "SeasonComingSoon"],
            List.Content.Object.Children.Select(c => c.Name.Replace("(Clone)", "")));
        var door = Houses.GetHouseCellView("2")!.houseAccessButton!;
        Assert.Equal((false, false), (door.isButtonEnabled, List.Enabled));

        GameServices.GetService<IEventManager>()!.DispatchEvent<SkipButtonPressEvent>();
        game.Arrive(MAP);
        Assert.Equal((true, true), (door.isButtonEnabled, List.Enabled));
        door.button.Click();
        game.Arrive(DIALOG);
        ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.BackKey);
        game.Arrive(HOUSE);
        Assert.Equal("2", GameStatus.Instance.PlayerSystem.GetLastHouseVisited());
        GoToMap(MAP);
        Assert.True(List.Enabled);
        Drop(1000, waits: false);
        Drop(1001, waits: true);
    }

    /// <summary>A fast list glides on before the nearest house comes to the middle.</summary>
    void Drop(float speed, bool waits)
    {
        List.HorizontalPosition = .3f;
        Houses.OnBeginDrag(null!);
        List.Velocity = new(speed, 0);
        Houses.OnEndDrag(null!);
        game.Arrive(MAP);
        Assert.Equal(waits, List.Velocity.X > 0);
    }
}
