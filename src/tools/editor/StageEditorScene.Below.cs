/*
 * Lays out the strip under the board: switches for the layers, the step of the tutorial, two
 * pickers of a direction, the treasures and the notes. Most of it is layout only: Connect finds
 * the switches, buttons and pickers afterwards by their names and gives them their work. A name
 * changed here must therefore change there, too. Treasure is not called here but handed to the
 * panel of treasures as the function that makes a button.
 */
using static Engine.Plain;

namespace Tools.Editor;

// Under the board: layers, steps of the tutorial, ways, treasures, and what is wrong.
static partial class StageEditorScene
{
    static SceneObject Below()
    {
        // That is 1920 - 404 - 552 - 48 = 916 wide, and 992 - 770 = 222 high.
        const float Width = 1920 - Left - Right - 4 * Edge, BoardHigh = 770, Height = High - BoardHigh;
        var shown = Kit.Row(4);
        // The word "only" stands on several buttons, so each gets a name of its own, such as "Only
        // Grass", by which Connect can tell them apart.
        foreach (string layer in layers) shown.With(Toggle(layer, layer.Length * 8 + 52, Row, on: true).Named("Show " + layer), Button("only", 52, Row).Named("Only " + layer));
        var notes = Words("", 19, width: 500);
        (notes.Get<Text>()!.Wraps, notes.Get<Text>()!.Align) = (true, Anchor.UpperLeft);
        return new SceneObject("Below")
        {
            Rect.At(Anchor.Top, (Left - Right) / 2, -Top - BoardHigh, Width, Height),
            shown.With(Button("All", 60, Row)).At(0, 0),
            Kit.Row(6, Words("Step of the tutorial", 21), Button("-", Row, Row), Words("0", 26, Lit, Weight.Display).Named("Step"), Button("+", Row, Row)).At(0, Row + 6),
            Ways("GravityWays", "gravity", static picture => new GravityInfoDisplay { DisplayImage = picture }).At(380, Row + 6),
            Ways("BeltWays", "belt", static picture => new PreIdleMovementInfoDisplay { DisplayImage = picture }).At(380, Row + 6),
            Kit.Row(8).Named("Treasures").At(0, 2 * Row + 14).With(_ => new TreasureTilesPanel { tileButton = Treasure }),
            notes.Named("Notes").With(_ => new StageNotes { Text = notes.Get<Text>()! }).Sized(460, 130).At(Width - 460, 2 * Row + 14),
        };
    }

    /// <summary>The four ways in which a tool can point, and the one that is chosen.</summary>
    static SceneObject Ways(string name, string mark, Func<SceneObject, DirectionInfoDisplay> make)
    {
        // The display gets this very sign as its picture, so the sign's first angle is set here,
        // before any button is pressed.
        var chosen = Sign(mark, Row).Turned(Arrows.AngleOf(Direction.Left));
        var ways = Kit.Row(6, chosen, Words("Way (W A S D)", 21)).Named(name);
        var display = make(chosen);
        foreach (var direction in new[] { Direction.Left, Direction.Up, Direction.Down, Direction.Right })
        {
            var button = Flat($"{direction}", Row, Row, Plain.Key, 10).With(Sign(mark, Row - 8).Hold(Anchor.Middle).Turned(Arrows.AngleOf(direction))).With(_ => new Button { Colours = TileBrush.Lit });
            // Each call of Ways has its own display, so the buttons for gravity leave the belt's
            // direction alone.
            button.Get<Button>()!.Clicked += () => display.ChangeDirectionTo(direction);
            ways.Add(button);
        }
        // Both pickers lie at the same place and start hidden. Connect hands them to the editor as
        // its popups.
        ways.Active = false;
        return ways.With(_ => display);
    }

    static SceneObject Treasure(TreasureConfig treasure)
    {
        const float Width = 140, Height = 96;
        var lit = Flat("Lit", Width, Height, Chosen, 12).Hold(Anchor.Middle);
        // The lit face is as large as the button and would otherwise catch the touches that the
        // toggle needs.
        lit.Get<Image>()!.TakesTouches = false;
        // The picture comes from the treasure's prefab, even if its renderer is inactive. A
        // treasure needs both a prefab and a renderer, or building its button throws.
        var look = treasure.prefab!.Sample.GetInChildren<SpriteRenderer>(inactive: true)!.Sprite;
        var picture = new SceneObject("Picture") { new Rect { Size = new(56) }, new Image { Sprite = look, KeepsShape = true, TakesTouches = false } };
        var (turn, mirror) = (Small("turn"), Small("mirror"));
        // The picture is centred at 34 and 56 wide, so it ends at 62, where the small buttons
        // begin; they end at 134 of 140.
        return Flat(treasure.Name, Width, Height, Plain.Key, 12).With(lit, picture.Round(34, 34), Words("", 22, weight: Weight.Display).Named("Size").Hold(Anchor.LowerLeft, 14, 4), turn.At(62, 6), mirror.At(62, 50))
            .With(_ => new Toggle { Mark = lit, Colours = TileBrush.Lit })
            .With(b => new TreasureTileButton { size = b.Text("Size"), rotate = turn.Get<Button>()!, flip = mirror.Get<Button>()!, sprite = picture, treasureConfig = treasure });

        static SceneObject Small(string word) => Button(word, 72, 40, Well);
    }
}
