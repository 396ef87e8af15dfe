/*
 * Drives the state machine from the house into the carousel, on to a lesson over it and back out,
 * then opens the carousel a second time. The stage is a small flow of three states; services and
 * the scene object with the controller are set up before the first step. The test runs once for
 * the back key and once for the trigger to the house, and reads from stage.Stack which states are
 * open.
 */
using Lunvik.Catalogue;
using Lunvik.House;
using Lunvik.Persistence;
using ZKQuorl;
using ZKQuorl.Flow;
using ZKQuorl.Services;
using ZKQuorl.Tests;
using static ZKQuorl.Flow.ZKMachinaStates;
using static ZKQuorl.Flow.ZKMachinaTriggers;

namespace Game.Tests.Catalogue;

public sealed class CarouselTests : IDisposable
{
    readonly FlowStage stage = new(
        FlowStage.Init(ZKMachinaTriggers.House, HOUSE),
        new() { Name = HOUSE, Layer = ZKMachinaLayer.Scene, Screen = "Test/Screen", To = { [OpenCatalog] = CATALOG } },
        new() { Name = CATALOG, Screen = "Screens/Catalog", HasSpecialBackKey = true, ShouldReturnToPreviousState = true, To = { [ZKMachinaTriggers.House] = HOUSE, [DialogOnboard] = DIALOG_ONBOARD } },
        new() { Name = DIALOG_ONBOARD, Screen = "Test/Screen", Stackable = true, HasSpecialBackKey = true, ShouldReturnToPreviousState = true, To = { [ZKMachinaTriggers.House] = HOUSE } });

    public void Dispose() => stage.World.Quit();

    /// <summary>Its end gives the screen back to the carousel, which ends with it. The back key leaves both.</summary>
    [Theory]
    [InlineData(BackKey)]
    [InlineData(ZKMachinaTriggers.House)]
    public void After_its_lesson_was_left_the_carousel_opens_again(ZKMachinaTriggers way)
    {
        ZKApp.Audio = new ZKAudio();
        ZKEventManager events = new();
        GameServices.RegisterService<IEventManager>(events);
        GameStatus.Instance.OnboardingSystem = new OnboardingSystem();
        new SceneObject("House") { new DecorationCatalogController() }.Live();
        var place = new DecorationCatalogParams
        {
            Decorations = [], eventManager = events, GameStatusInstance = GameStatus.Instance, SlotId = "1_livingroom_sofa",
            OnDecorationConfirmed = static (_, _) => { }, OnDecorationSelected = static (_, _) => { }, OnDecorationCanceled = static () => { },
        };
        stage.Go(ZKMachinaTriggers.House);
        stage.Go(OpenCatalog, place);
        stage.Go(DialogOnboard);
        // This one step must take away both the lesson and the carousel: HOUSE alone remains, not
        // HOUSE CATALOG.
        stage.Go(way);
        Assert.Equal("HOUSE", stage.Stack);
        // The same parameters serve twice, so anything the first visit left behind that blocks a
        // second one shows here.
        stage.Go(OpenCatalog, place);
        Assert.Equal("HOUSE CATALOG", stage.Stack);
    }
}
