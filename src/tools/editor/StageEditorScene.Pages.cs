using static Engine.Plain;

namespace Tools.Editor;

// On the right: pages for what belongs to the whole stage.
static partial class StageEditorScene
{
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
            var sheet = new CanvasGroup();
            void Show(bool shown) => (sheet.Alpha, sheet.Interactable, sheet.BlocksTouches) = (shown ? 1 : 0, shown, shown);
            Show(isFirst);
            var page = Flat(name + "Page", Right, PageHigh, Night, 16).With(build()).At(0, PageTop);
            page.Add(sheet);
            side.Add(page);
            var tab = Toggle(name, 104, Row, isFirst).Named(name + "Tab");
            tab.Get<Toggle>()!.Group = group;
            tab.Get<Toggle>()!.Changed += Show;
            tabs.Add(tab);
        }
        return side;
    }

    static SceneObject Number(float width = 76, string value = "0")
    {
        var field = Field(value, width, Row);
        field.Get<TextField>()!.Allows = static letter => char.IsAsciiDigit(letter) || letter == '-';
        field.Get<TextField>()!.MaxLength = 6;
        return field;
    }

    static SceneObject Line(string words, SceneObject control) => Kit.Box(words, Inside, Row, Words(words, 23).Hold(Anchor.Left, 4), control.Hold(Anchor.Right));

    static SceneObject Goals()
    {
        var list = List(Inside, PageHigh - 112, 0, Kit.Grid(2, new(Inside / 2 - 4, Row), 4).Named("Rows"));
        var (moves, hard) = (Number(value: "20").Named("Moves"), Toggle("Hard level", 150, Row));
        return new SceneObject("Goals")
        {
            Rect.Filling(12), Kit.Row(12, Words("Moves", 23), moves, hard).At(0, 0),
            Words("To collect. Grey ones are counted on the board.", 20, Pale).At(4, Row + 14), list.At(0, 88),
        }.With(_ => new GoalParametersManager
        {
            goalsScroll = list.Get<ScrollView>()!, collectPanel = list.Below("Rows"), numberOfMoves = moves.Get<TextField>()!, hardLevelToggle = hard.Get<Toggle>()!, collectTileGoalPrefab = Goal,
        });
    }

    static SceneObject Goal(PieceConfigEntry piece) => Kit.Box(piece.Name, Inside / 2 - 4, Row,
        PieceSign.Small(piece, 34).Hold(Anchor.Left, 2), Words(piece.Name, 19, width: 138).Hold(Anchor.Left, 42), Number().Hold(Anchor.Right));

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
        var (slider, weight, most, growth) = (Slider(0, 100, 0, 120, Row), Number(64), Number(66), Number(66));
        return Kit.Box(piece.Name, Inside, Row, PieceSign.Small(piece, 34).Hold(Anchor.Left, 2), Words(piece.Name, 19, width: 140).Hold(Anchor.Left, 42),
            slider.Hold(Anchor.Left, 184), weight.Hold(Anchor.Left, 308), most.Hold(Anchor.Left, 386), growth.Hold(Anchor.Left, 458))
            .With(_ => new PiecesRandomParameter
            {
                tile = piece, weight = slider.Get<Slider>()!, WeightInput = weight.Get<TextField>()!, limitOnBoard = most.Get<TextField>()!, randomMultiplier = growth.Get<TextField>()!,
            });
    }

    static SceneObject Balance()
    {
        var (missing, twice) = (Toggle("More of the colour that is missing", Inside, Row), Toggle("Fruit comes in pairs", Inside, Row));
        var (delay, threshold, least) = (Number(), Number(), Number());
        return Kit.Column(10,
            Line("Moves left when help can come", threshold), Line("for who is behind by more moves than", delay), missing, Line("Least chance of that colour, %", least), twice,
            Words("Booster that the stage teaches", 23, Pale), Kit.Row(8).Named("Boosters").With(_ => new SpotlightBoosterEditorController { boosterToggle = Booster }),
            Words("Tags, each as name:value;", 23, Pale), Field("", Inside, Row).Named("Tags")).At(12, 12)
            .With(_ => new BalanceParametersManager
            {
                MissingFruitToggle = missing.Get<Toggle>()!, DoubleFruitToggle = twice.Get<Toggle>()!, DelayMoves = delay.Get<TextField>()!, MovesThrehold = threshold.Get<TextField>()!, MinimumDropProbability = least.Get<TextField>()!,
            });
    }

    static SceneObject Booster(DestructionBoosterType type) => Toggle($"{type}", 150, Row).With(_ => new SpotlightBoosterToggle { DestructionBoosterType = type });
}
