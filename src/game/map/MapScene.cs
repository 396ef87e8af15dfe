using System.Collections;
using Lunvik.House;
using Lunvik.HUD;
using Match3Base;

namespace Lunvik.Map;

/// <summary>The valley with all houses. It is as high as the window, and shows as much of the way as that is wide.</summary>
static class MapScene
{
    const float HillsWidth = 1920, Hidden = 160;

    [Scene("Map")]
    static IEnumerable<SceneObject> Build()
    {
        SceneObject header = SeasonHeaderView.Build(), houses = Houses(header);
        SceneObject valley = new("Valley")
        {
            new Canvas { Order = -2, Scaling = CanvasFit.Match, Match = 1 },
            new SceneMusic { Key = "mus_house_layer_base_loop" },
            new SceneObject("Sky") { Rect.Filling(), new Image { Colour = "#a9e4f7", TakesTouches = false } },
        };
        valley.With(Far("map/clouds", .85f, houses, valley), Far("map/hills", .5f, houses, valley), houses, header);

        var back = HouseButtons.WithWord("icons/house", "map_house").Named("Back").Hold(Anchor.LowerLeft, HouseButtons.Edge, HouseButtons.Up);
        var play = HouseButtons.PlayButton().Hold(Anchor.LowerRight, -HouseButtons.Edge, 36);
        return
        [
            GameHUD.Of("Map", ZKMachinaStates.MAP),
            valley,
            new("Buttons") { new Canvas { Order = -1 }, new SceneObject("Display") { new ZKSafeArea { LeastWidth = 1200 }, back, play } },
            new("Map")
            {
                new MapSceneController
                {
                    backButton = back,
                    playButton = play.Get<HousePregameButton>()!,
                    mapScrollController = houses.Get<MapScrollController>()!,
                },
            },
        ];
    }

    static SceneObject Houses(SceneObject header)
    {
        var row = new Row { Hugs = true };
        var content = new SceneObject("Content") { new Rect { AnchorMin = new(0, 0), AnchorMax = new(0, 1), Pivot = new(0, .5f), SizeDelta = default }, row };
        var scroll = new ScrollView { Content = content.Rect, Horizontal = true };
        return new SceneObject("Houses")
        {
            Rect.Filling(),
            content,
            scroll,
            new MapScrollController
            {
                horizontalLayoutGroup = row,
                scrollRect = scroll,
                seasonHeader = header.Get<SeasonHeaderView>()!,
                activeHouseCellPrefab = Template.At("Map/HouseUnderWay")!,
                completedHouseCellPrefab = Template.At("Map/HouseDone")!,
                lockedHouseCellPrefab = Template.At("Map/HouseLocked")!,
                comingSoonHouseCellPrefab = Template.At("Map/HouseComingSoon")!,
                seasonBannerPrefab = Template.At("Map/Season")!,
                lockedSeasonBannerPrefab = Template.At("Map/SeasonLocked")!,
                comingSoonSeasonBannerPrefab = Template.At("Map/SeasonComingSoon")!,
            },
        };
    }

    /// <summary>A layer far behind the houses: twice the same drawing, which goes on where it ends.</summary>
    static SceneObject Far(string drawing, float distance, SceneObject houses, SceneObject canvas) => new("Far")
    {
        Rect.At(Anchor.UpperLeft, -Hidden, 0, HillsWidth * 2, 260),
        new ParallaxComponent { scrollRect = houses.Get<ScrollView>()!, backgroundCanvasRect = canvas.Rect, distance = distance },
        Kit.Picture(drawing, HillsWidth).At(0, 0),
        Kit.Picture(drawing, HillsWidth).At(HillsWidth - 1, 0),
    };
}

/// <summary>Opens the map behind the curtain.</summary>
sealed class MapScreen : ZKMachinaLoadScene
{
    protected override IEnumerator OnLoadScene()
    {
        yield return base.OnLoadScene();
        Scenes.Find<GameHUD>()!.GiveWay();
    }

    /// <summary>A new house's story comes straight out of the garden. The map shows when it ends.</summary>
    protected override IEnumerator HideLoadingAnimation()
    {
        if (Flow.NextAfter(ZKMachinaStates.MAP) == ZKMachinaStates.INTRODUCTION) Run(OpenBehindStory());
        else yield return Open();
    }

    IEnumerator OpenBehindStory()
    {
        // The story opens over the garden.
        LoadingAnimation!.Get<Canvas>()!.HasOwnOrder = false;
        yield return Wait.Until(static () => Flow.GetCurrentState() == ZKMachinaStates.INTRODUCTION);
        yield return Open();
    }

    protected override IEnumerator FocusAnimation()
    {
        yield return base.FocusAnimation();
        // After a story that was skipped at once, the curtain may still hide the houses: nobody touches one by accident.
        yield return Wait.While(() => LoadingAnimation!.Object.Active);
    }

    IEnumerator Open()
    {
        // Seen while it's still being painted, the land would come in pieces.
        yield return Wait.Until(static () => World.Current.IsSharp);
        yield return base.HideLoadingAnimation();
    }

    [Template("Screens/Map")]
    static SceneObject Build()
    {
        var curtain = GardenCurtain.Make();
        return new SceneObject("Map") { Rect.Filling(), curtain }
            .With(_ => new MapScreen { LoadingAnimation = curtain.Get<GardenCurtain>(), UsesDefaultModal = false });
    }
}
