/*
 * Copies piece templates onto a board with its own camera and plays one trigger on all of them
 * when a button is pressed. OnStarted hides the garden, fills the board and wires the buttons that
 * Build has made. Play starts a motion and, after a delay, Rest ends it. The board stands outside
 * the page's tree, so OnDestroyed removes it and brings the garden back.
 */
using Match3Base;

namespace Lunvik.Gallery;

/// <summary>Every kind of piece as it moves: at rest, hit, gone. They stand in the scene itself, as on a board.</summary>
sealed class MotionPage : Component
{
    const int Columns = 14;
    const float Apart = 1.12f, Seconds = 1.4f, HalfHeight = 4.4f;

    /// <summary>
    /// A name is both the label of its button and the key by which OnStarted finds that button, so
    /// names must differ.
    /// </summary>
    static readonly (string Name, string Trigger)[] motions =
    [
        ("Hit", PieceFX.MATCH_CREATE_SPECIAL_TRIGGER), ("Gone", PieceFX.MATCH_TRIGGER), ("Beside", PieceFX.NUDGE_TRIGGER),
        ("Step", PieceFX.STEP_TRIGGER), ("Fall", PieceFX.GRAVITY_START_TRIGGER), ("Land", PieceFX.GRAVITY_BOUNCE_TRIGGER),
    ];

    static readonly string[] kinds =
    [
        "crate_5", "crate_4", "crate_3", "crate_2", "crate_1", "chain", "ice", "pot", "tulip", "lantern_dark", "lantern_lit", "bramble", "wild_rose", "wall_pear_iron", "wall_pear", "wall_bomb",
        "hive_3", "hive_2", "honey", "needle_3", "needle_2", "needle", "hay_1", "shutter", "pie", "egg", "hen_asleep", "turnip", "snail",
        "dandelion_3", "dandelion_2", "dandelion_1", "fluff", "lemonade", "tea", "bubble_pear", "meadow", "lawn", "blanket", "cloth",
        "strawberry", "lemon_area", "grapes_row", "blueberry_column", "row", "column", "cross", "bomb", "rainbow",
    ];

    readonly Camera camera = new() { Background = "#e6d9fb" };
    readonly SceneObject board = new("Board");
    readonly List<VisualPieceBehaviour> pieces = [];
    SceneObject garden = null!;

    public static SceneObject Build() => new SceneObject("Motions")
    {
        Rect.Filling(),
        Kit.Row(16, [.. motions.Select(static m => Kit.Button(m.Name, Look.Blue, 220, 92, letters: 38).Named(m.Name))]).Hold(Anchor.Bottom, 0, 84),
    }.With(static _ => new MotionPage());

    protected override void OnStarted()
    {
        Match3Services.Instance.RegisterService<IMatch3PiecesConfigProvider>(new Match3PiecesConfigProvider());
        garden = Object.GetInParents<Canvas>()!.Object.Below("Garden");
        garden.Active = false;
        board.Add(new SceneObject("Camera") { camera });
        board.Live();
        for (int i = 0; i < kinds.Length; i++)
        {
            var piece = Template.At("Pieces/" + kinds[i])!.Copy();
            // Fourteen to a row, centred on zero: x runs from -6.5 * 1.12 = -7.28 to 7.28. The
            // integer division gives the row, so piece 14 starts the second at 3.6 - 1.12 = 2.48.
            piece.Position = new((i % Columns - (Columns - 1) / 2f) * Apart, 3.6f - i / Columns * Apart, 0);
            piece.SetParent(board, keepWorldPose: true);
            pieces.Add(piece.Get<VisualPieceBehaviour>()!);
            if (piece.Get<PieceFX>() is { TiledPiecesSwitcher: { } alone }) alone.SwitchByTileValue(0, TiledType.EightNeighbours);
        }
        foreach (var (name, trigger) in motions) Object.Button(name).Clicked += () => Play(trigger);
    }

    /// <summary>
    /// Half the board's width is 7.84. At 4:3 the camera needs 5.88 to show it; at 2:1 it would
    /// need 3.92, so 4.4 holds.
    /// </summary>
    protected override void OnUpdate() => camera.HalfHeight = MathF.Max(HalfHeight, Columns * Apart / 2 / camera.Aspect);

    void Play(string trigger)
    {
        foreach (var piece in pieces) piece.PlayPieceAnimation(trigger);
        // A Rest still pending from the last press would cut the new motion short.
        Tween.KillOf(this);
        // The tween moves nothing and serves as a timer. A fall gets none, so it is not reset
        // until another button has been pressed.
        if (trigger != PieceFX.GRAVITY_START_TRIGGER) Tween.Value(0f, 1f, Seconds, static _ => { }).For(this).OnComplete(Rest).Play();
    }

    void Rest()
    {
        foreach (var piece in pieces) piece.PlayPieceAnimation(PieceFX.RESET_TRIGGER);
    }

    protected override void OnDestroyed()
    {
        board.Destroy();
        if (garden.Exists()) garden.Active = true;
    }
}
