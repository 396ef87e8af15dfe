using System.Collections;
using Lunvik.Core;
using Lunvik.House;
using Lunvik.House.Outdoors;
using Lunvik.HUD;
using Match3Base;
using ZKQuorl;
using ZKQuorl.Flow;

namespace Lunvik.Map;

/// <summary>The valley with all houses. It is as high as the window, and shows as much of the way as that is wide.</summary>
static class MapScene
{
    const float HillsWidth = 1920, Hidden = 160;

    [Scene("Map")]
    static IEnumerable<SceneObject> Build()
    {
        SceneObject canvas = new("Valley") { new Canvas { Order = -2, Scaling = CanvasFit.Match, Match = 1 }, new SceneMusic { Key = "mus_house_layer_base_loop" } };
        SceneObject header = Header();
        var row = new Row { Hugs = true };
        var content = new SceneObject("Content") { new Rect { AnchorMin = new(0, 0), AnchorMax = new(0, 1), Pivot = new(0, .5f), SizeDelta = default }, row };
        var list = new SceneObject("Houses") { Rect.Filling() };
        var scroll = new ScrollView { Content = content.Rect, Horizontal = true };
        var houses = new MapScrollController
        {
            horizontalLayoutGroup = row, scrollRect = scroll, seasonHeader = header.Get<SeasonHeaderView>()!,
            activeHouseCellPrefab = Template.At("Map/HouseUnderWay")!, completedHouseCellPrefab = Template.At("Map/HouseDone")!, lockedHouseCellPrefab = Template.At("Map/HouseLocked")!,
            comingSoonHouseCellPrefab = Template.At("Map/HouseComingSoon")!, seasonBannerPrefab = Template.At("Map/Season")!,
            lockedSeasonBannerPrefab = Template.At("Map/SeasonLocked")!, comingSoonSeasonBannerPrefab = Template.At("Map/SeasonComingSoon")!,
        };
        list.With(content).With(_ => scroll).With(_ => houses);
        canvas.With(Sky(), Far("map/clouds", .85f, scroll, canvas), Far("map/hills", .5f, scroll, canvas), list, header);

        SceneObject back = HouseButtons.WithWord("icons/house", "map_house").Named("Back").Hold(Anchor.LowerLeft, HouseButtons.Edge, HouseButtons.Up), play = HouseButtons.PlayButton().Hold(Anchor.LowerRight, -HouseButtons.Edge, 36);
        var buttons = new SceneObject("Buttons") { new Canvas { Order = -1 }, new SceneObject("Display") { new ZKSafeArea { LeastWidth = 1200 }, back, play } };
        return [GameHUD.Of("Map", ZKMachinaStates.MAP), canvas, buttons, new("Map") { new MapSceneController { backButton = back, playButton = play.Get<HousePregameButton>()!, mapScrollController = houses } }];
    }

    static SceneObject Sky() => new("Sky") { Rect.Filling(), new Image { Colour = "#a9e4f7", TakesTouches = false } };

    /// <summary>Twice the same drawing, which goes on where it ends.</summary>
    static SceneObject Far(string drawing, float distance, ScrollView list, SceneObject canvas) => new SceneObject("Far")
    {
        Rect.At(Anchor.UpperLeft, -Hidden, 0, HillsWidth * 2, 260), new ParallaxComponent { scrollRect = list, backgroundCanvasRect = canvas.Rect, distance = distance },
        Kit.Picture(drawing, HillsWidth).At(0, 0), Kit.Picture(drawing, HillsWidth).At(HillsWidth - 1, 0),
    };

    static SceneObject Header()
    {
        var ribbon = Kit.Ribbon("map_season", 420, 108, 54).Hold(Anchor.Top, 0, -16);
        var group = new CanvasGroup { BlocksTouches = false };
        return Kit.Box("Season", 420, 130, ribbon).Hold(Anchor.Top).With(_ => group).With(_ => new SeasonHeaderView { seasonTitle = ribbon.Below("Title").Get<LocalisedText>()!, group = group });
    }
}

/// <summary>Opens the map behind the curtain.</summary>
sealed class MapScreen : ZKMachinaLoadScene
{
    protected override IEnumerator OnLoadScene()
    {
        yield return base.OnLoadScene();
        // Seen while it's still being painted, the land would come in pieces.
        yield return Wait.Until(static () => World.Current.IsSharp);
    }

    [Template("Screens/Map")]
    static SceneObject Build()
    {
        var curtain = GardenCurtain.Make();
        return new SceneObject("Map") { Rect.Filling(), curtain }.With(_ => new MapScreen { LoadingAnimation = curtain.Get<GardenCurtain>(), UsesDefaultModal = false });
    }
}
