/*
 * Builds the pages on the right and the tabs that switch between them. Pages goes through the
 * table in order, calls each builder once and puts the result on a sheet that its tab shows or
 * hides. The builders lay out the fields and pass them to a manager component on the same page.
 * For lists of unknown length the manager gets a function instead, Goal, Fall or Booster, that
 * makes one entry.
 */
using static Engine.Plain;
using static Tools.SettingRows;

namespace Tools.Editor;

// On the right: pages for what belongs to the whole stage.
static partial class StageEditorScene
{
    /// <summary>
    /// In numbers: PageTop is 50, PageHigh is 992 - 50 = 942, and Inside is 552 - 24 = 528, the
    /// same as the width of a row in SettingRows.
    /// </summary>
    const float PageTop = Row + 10, PageHigh = High - PageTop, Inside = Right - 24;

    /// <summary>A page for each thing to set, in the order of their tabs.</summary>
    static readonly (string Name, Func<SceneObject> Build)[] pages = [("Goals", Goals), ("Falls", Falls), ("Balance", Balance), ("Player", Player.PlayerPage.Build)];

    static SceneObject Pages()
    {
        var (tabs, group) = (Kit.Row(6), new ToggleGroup());
        tabs.Add(group);
        var side = new SceneObject("Pages") { Rect.At(Anchor.UpperRight, -Edge, -Top, Right, High), tabs.At(0, 0) };
        foreach (var (name, build) in pages)
        {
            // All of them stay awake: what they show is saved, too.
            bool isFirst = name == pages[0].Name;
            // Declared inside the loop, so that each Show keeps hold of its own sheet.
            var sheet = new CanvasGroup();
            // The pages lie on top of each other. Transparency alone would leave a hidden page
            // catching the touches meant for the visible one, so all three values change together.
            void Show(bool shown) => (sheet.Alpha, sheet.Interactable, sheet.BlocksTouches) = (shown ? 1 : 0, shown, shown);
            // The handler is attached to the tab only further down, so the first state has to be
            // set by hand.
            Show(isFirst);
            var page = Flat(name + "Page", Right, PageHigh, Night, 16).With(build()).At(0, PageTop);
            page.Add(sheet);
            side.Add(page);
            var tab = Toggle(name, 104, Row, isFirst).Named(name + "Tab");
            // The group allows one chosen tab. Show acts on its own page alone, so the page left
            // behind disappears because its tab is turned off.
            tab.Get<Toggle>()!.Group = group;
            tab.Get<Toggle>()!.Changed += Show;
            tabs.Add(tab);
        }
        return side;
    }

    static SceneObject Goals()
    {
        // The list starts at 88 and is 942 - 112 = 830 high, which ends at 918, the height inside
        // the margins of 12. Two columns of 260 and a gap of 4 fit into 528.
        var list = List(Inside, PageHigh - 112, 0, Kit.Grid(2, new(Inside / 2 - 4, Row), 4).Named("Rows"));
        var (moves, hard) = (Number("20").Named("Moves"), Toggle("Hard level", 150, Row));
        return new SceneObject("Goals")
        {
            Rect.Filling(12), Kit.Row(12, Words("Moves", 23), moves, hard).At(0, 0),
            Words("To collect. Green numbers are counted on the board.", 20, Pale).At(4, Row + 14), list.At(0, 88),
        }.With(_ => new GoalParametersManager
        {
            goalsScroll = list.Get<ScrollView>()!, collectPanel = list.Below("Rows"), numberOfMoves = moves.Get<TextField>()!, hardLevelToggle = hard.Get<Toggle>()!, collectTileGoalPrefab = Goal,
        });
    }

    /// <summary>
    /// In a width of 260 the name takes 42 to 180, and the number, 76 wide, starts at 184.
    /// </summary>
    static SceneObject Goal(PieceConfigEntry piece) => Kit.Box(piece.Name, Inside / 2 - 4, Row,
        PieceSign.Small(piece).Hold(Anchor.Left, 2), Words(piece.Name, 19, width: 138).Hold(Anchor.Left, 42), Number().Hold(Anchor.Right));

    static SceneObject Falls()
    {
        var rows = Kit.Column(4).With(_ => new ProbabilityParametersManager { probabilityParameterPrefab = Fall });
        return new SceneObject("Falls")
        {
            Rect.Filling(12), Words("How often", 20, Pale).At(190, 4), Words("at most", 18, Pale).At(386, 6), Words("growth", 18, Pale).At(462, 6), List(Inside, PageHigh - 60, 0, rows).At(0, 34),
        };
    }

    static SceneObject Fall(PieceConfigEntry piece)
    {
        // The columns run from 184 to 304, 308 to 372, 386 to 452 and 458 to 524, within 528. The
        // headings in Falls are placed by hand above them, so both must move together.
        var (slider, weight, most, growth) = (Slider(0, 100, 0, 120, Row), Number(width: 64), Number(width: 66), Number(width: 66));
        return Kit.Box(piece.Name, Inside, Row, PieceSign.Small(piece).Hold(Anchor.Left, 2), Words(piece.Name, 19, width: 140).Hold(Anchor.Left, 42),
            slider.Hold(Anchor.Left, 184), weight.Hold(Anchor.Left, 308), most.Hold(Anchor.Left, 386), growth.Hold(Anchor.Left, 458))
            .With(_ => new PiecesRandomParameter
            {
                tile = piece, weight = slider.Get<Slider>()!, WeightInput = weight.Get<TextField>()!, limitOnBoard = most.Get<TextField>()!, randomMultiplier = growth.Get<TextField>()!,
            });
    }

    static SceneObject Balance()
    {
        // One instance serves both the layout and the manager below; the fields that are read must
        // be the ones on the page.
        var help = new HelpRows();
        var page = Kit.Column(10, help.Build(),
            Words("Booster that the stage teaches", 23), Kit.Row(8).Named("Boosters").With(_ => new SpotlightBoosterEditorController { boosterToggle = Booster }),
            Words("Tags, each as name:value;", 23), Field("", Inside, Row).Named("Tags")).At(12, 12);
        page.Get<Column>()!.Align = Anchor.UpperLeft;
        return page.With(_ => new BalanceParametersManager
        {
            MissingFruitToggle = help.Missing, DoubleFruitToggle = help.Pairs, DelayMoves = help.Delay, MovesThrehold = help.Threshold, MinimumDropProbability = help.Least,
        });
    }

    static SceneObject Booster(DestructionBoosterType type) => Toggle($"{type}", 150, Row).With(_ => new SpotlightBoosterToggle { DestructionBoosterType = type });
}
