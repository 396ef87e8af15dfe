using Lunvik.General.Collection;
using Lunvik.House;
using Lunvik.HUD;
using Lunvik.Persistence;
using ZKQuorl;
using ZKQuorl.Flow;
using static ZKQuorl.Flow.ZKMachinaStates;

namespace Game.Tests.House;

/// <summary>Whatever leads out of the house, it is found as it was left.</summary>
public sealed class WaysBackTests : IDisposable
{
    readonly AtHome home = new();

    public void Dispose() => home.Dispose();

    static ZKMachina Flow => ZKMachina.Instance;

    [Fact]
    public void After_each_way_out_the_house_is_seen_as_before_and_nothing_is_left_over()
    {
        GameStatus.Instance.ProgressionSystem.houseSystem.SetHouseIntroComicSeen("1");
        PivotCamera.Rotate(90, 0);
        home.Wait(2);
        var before = Look();
        foreach (string way in (string[])["Map", "Lives", "Gems", "Ideas Play", "Play Play", "Sets", "Sets Gems", "Sets Lives", "Sets Ideas Play", "Sets Ideas Play Play", "Carousel Ideas Play Play"])
        {
            foreach (string button in way.Split(' ')) Press(button);
            while (Flow.GetCurrentState() != HOUSE) GoBack();
            home.Wait(1.5f);
            Assert.Equal((way, before), (way, Look()));
        }
    }

    /// <summary>While it turns its walls are on their way up and down, and one would hide half of the room.</summary>
    [Fact]
    public void A_finished_room_is_photographed_while_the_house_stands_still()
    {
        PivotCamera.Rotate(180, 0);
        var room = HouseSceneController.GetInstance()!.GetCurrentHouseController()!.roomControllers[0];
        foreach (var place in room.slotControllers) place.SlotModel.EquippedDecoration = place.GetDecorationStatus()[0].Model!.Config;
        var last = room.slotControllers[^1];
        var chosen = last.EquippedDecoration!;
        last.SlotModel.EquippedDecoration = null;
        PivotCamera.SetDefaultZoom();
        last.SlotView.SnapToBestView();
        Flow.DispatchTrigger(ZKMachinaTriggers.OpenCollectionCatalog, CollectionCatalogScreenParams.Create(DecorationCatalogScreenEntryPoint.Slot, last));
        home.Arrive(COLLECTION_CATALOG);
        home.Wait(1);
        float yaw = PivotCamera.GetCameraCurrentRotation();
        last.ApplyDecoration(chosen, isNewDecoration: true, null, null);
        home.Arrive(ROOM_CONCLUSION);
        Assert.Equal(yaw, room.Conclusion.InnerCamera!.Object.Angles.Y, .1f);
    }

    /// <summary>How the house is seen, what lies round it, and who waits for the back key.</summary>
    static (string, string, int) Look()
    {
        var (place, yaw, far) = Scenes.Find<CameraInput>()!.View;
        return ($"{place:0.0} {(yaw + 360) % 360:0} {far:0.00}",
            string.Join(' ', Scenes.All<HUDElement>().Select(static e => e.Object.Name).Concat(Scenes.All<SlotButton>().Select(static p => p.Object.Parent!.Name)).Order()),
            ZKBackKeyManager.Instance.Count);
    }

    /// <summary>What is in front comes last.</summary>
    void Press(string name)
    {
        if (name == "Carousel") GoToAPlace();
        else Scenes.All<Button>().Last(b => b.Object.Name.Replace("(Clone)", "") == name).Click();
        Rest();
    }

    static void GoToAPlace()
    {
        var place = HouseSceneController.GetInstance()!.GetCurrentHouseController()!.roomControllers[0].slotControllers[0];
        PivotCamera.SetDefaultZoom();
        place.SlotView.SnapToBestView();
        Flow.DispatchTrigger(ZKMachinaTriggers.OpenCatalog, place.Carousel);
    }

    void GoBack()
    {
        // Nobody plays the level to its end.
        if (Flow.GetCurrentState() == MATCH3) Flow.DispatchTrigger(ZKMachinaTriggers.Match3ReturnFromMatch3);
        else ZKBackKeyManager.Instance.HandleBackKey();
        Rest();
    }

    void Rest()
    {
        home.Wait(.1f);
        for (int waits = 0; !Flow.IsIdle || Flow.GetCurrentState() == START_BANNER; waits++)
        {
            Assert.True(waits < 200, $"{Flow.GetCurrentState()} hangs");
            home.Wait(.1f);
        }
    }
}
