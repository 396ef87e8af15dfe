/*
 * Puts the level together from four roots beside the board: eye, backdrop, match and hud. Build
 * makes the views first and the controllers last, because the controllers are handed views that
 * they find on the finished board and hud. The controllers all sit on the match object, next to
 * the MVCRoot.
 */
namespace Match3Base;

/// <summary>The scene in which a level is played.</summary>
static partial class Match3Scene
{
    [Scene("Match3")]
    static IEnumerable<SceneObject> Build()
    {
        var camera = new SceneObject("Camera").Placed(0, 0, -20).Add(new Camera());
        // The camera hangs 20 behind the eye. Fitting the board moves only the eye, so this
        // distance stays.
        var eye = new SceneObject("Eye") { camera.Object };
        var canvas = new Canvas { Camera = camera };
        var (hud, match) = (new SceneObject("Hud") { canvas }, new SceneObject("Match"));
        var backdrop = Backdrop();
        var board = Board(eye, canvas, backdrop.Get<Canvas>()!);
        AddMotions(board.Object);
        // Must come before the controllers: they search the hud for their views, also among
        // inactive objects, and would find none in an empty one.
        AddHud(hud, match, board);
        match.Add(new MVCRoot());
        match.Add(new Match3AudioController());
        match.Add(new Match3GoalsController { GoalsView = hud.GetInChildren<IGoalsView>(inactive: true) });
        match.Add(new Match3BoosterController { BoosterViews = hud.AllInChildren<IBoosterView>(inactive: true) });
        match.Add(new Match3BoardController { Match3BoardView = board });
        match.Add(new Match3Initializer { AnimationController = board.Get<IBoardAnimations>(), Spotlight = hud.GetInChildren<IMatch3Spotlight>(inactive: true) });
        return [eye, backdrop, match, board.Object, hud];
    }

    /// <summary>The garden behind the board.</summary>
    static SceneObject Backdrop() => new("Backdrop")
    {
        new Canvas { InWorld = true, Order = BoardOrder.Backdrop }, new Backdrop(),
        new SceneObject("Garden") { Rect.Filling(), new Cover(), Kit.Picture("scenes/garden") },
    };

    static Match3BoardView Board(SceneObject eye, Canvas hud, Canvas backdrop)
    {
        // Order 60 in the layer of the pieces puts the marker over a piece at 30, and 1.12 makes
        // it slightly larger than a cell of 1.
        var marker = new SceneObject("Selected") { new SpriteRenderer { Sprite = Sprite.At("effects/chosen"), Size = new(1.12f), SortingLayer = BoardOrder.Pieces, Order = BoardOrder.Selection } };
        marker.Active = false;
        var board = new SceneObject("Board") { marker };
        // MinCameraSize counts half the height: a board that needs 6 cells with its margins would
        // give 3, but 4.4 is taken, so at least 8.8 cells are seen.
        return board.Add(new Match3BoardView
        {
            Eye = eye, HudCanvas = hud, BackgroundImageCanvas = backdrop, selectedPieceAsset = marker, MinCameraSize = 4.4f,
            gridTile1 = Template.At("Tiles/Light")!, gridTile2 = Template.At("Tiles/Dark")!, awning = Template.At("Tiles/Awning")!, soil = Template.At("Tiles/Soil")!,
            droppingTile = Template.At("Tiles/Gate")!, thorns = Template.At("Tiles/Thorns")!, conveyorTile = Template.At("Tiles/Belt")!,
            teleportInTile = Template.At("Tiles/PortalIn")!, teleportOutTile = Template.At("Tiles/PortalOut")!,
            emptyPrefab = Template.At("Pieces/Empty")!, ice = Template.At("Pieces/ice")!, ReplacePieceFX = Template.At("Effects/EnterBooster")!,
            GravityVisualFx = Resources.Load<DirectionalGravityVisualFX>("Match3/Configs/General/Wind"),
        });
    }
}
