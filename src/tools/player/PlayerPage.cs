using static Engine.Plain;

namespace Tools.Player;

/// <summary>The automatic player's page in the workshop.</summary>
static class PlayerPage
{
    const float Row = 40, Wide = 528;

    public static SceneObject Build()
    {
        var (profile, attempts, clever, level) = (DropDown(220, Row), Number("100"), Slider(0, 20, 20, 230, Row, whole: false), Words("20", 24, Mint, Weight.Display, 50));
        var (more, pairs, missing) = (Toggle("Twice 5 more moves when none is left", Wide, Row), Toggle("Fruit comes in pairs", Wide / 2 - 4, Row), Toggle("More of what is missing", Wide / 2 - 4, Row));
        var (delay, threshold, least) = (Number(), Number(), Number());
        clever.Get<Slider>()!.Changed += value => level.Get<Text>()!.Value = $"{value:0.#}";
        var inputs = Kit.Column(8,
            Line("Who plays", profile), Line("How clever", level, clever), Line("Attempts", attempts), more, Kit.Row(8, pairs, missing),
            Line("Help begins after so many moves", delay), Line("Moves left when it ends", threshold), Line("Least chance of each colour, %", least)).Named("Inputs");
        var locked = new CanvasGroup();
        inputs.Add(locked);

        var (run, report, percent, summary) = (Run(), Button("Last attempt into the report", 346, 48), Words("", 24, width: 90), Words("", 24, width: Wide));
        (summary.Get<Text>()!.Wraps, summary.Get<Text>()!.Hugs, summary.Get<Text>()!.Align) = (true, true, Anchor.UpperLeft);
        summary.Rect.Size = new(Wide, float.NaN);
        var bar = Bar(Wide - 100);
        var manager = new AutomaticPlayerManager
        {
            intelligenceSlider = clever.Get<Slider>()!, runText = run.GetInChildren<Text>(true)!, playerProfiles = profile.Get<DropDown>()!,
            doubleFruitEnabled = pairs.Get<Toggle>()!, missingFruitEnabled = missing.Get<Toggle>()!, tenMoreMoves = more.Get<Toggle>()!,
            movesThreshold = threshold.Get<TextField>()!, delayedMovesThreshold = delay.Get<TextField>()!, missingFruitMinimumProbability = least.Get<TextField>()!,
            InteractablePanel = locked, ProgressBar = bar.Image("Bar"), ProgressText = percent.Get<Text>()!, outputUI = summary.Get<Text>()!, attemps = attempts.Get<TextField>()!,
            RunAbortSwitchButton = run.Get<Button>()!,
        };
        report.Get<Button>()!.Clicked += manager.CSVReportOutput;
        var page = Kit.Column(12, inputs, Kit.Row(12, run, report), Kit.Row(10, bar, percent), summary).At(12, 12);
        page.Get<Column>()!.Align = Anchor.UpperLeft;
        return page.With(_ => manager);
    }

    /// <summary>Its colour says whether something is being played.</summary>
    internal static SceneObject Run()
    {
        var run = Button("Run", 170, 48, Green);
        run.GetInChildren<Text>(true)!.Colour = Well;
        return run;
    }

    internal static SceneObject Number(string value = "0")
    {
        var field = Field(value, 90, Row);
        field.Get<TextField>()!.MaxLength = 6;
        return field;
    }

    internal static SceneObject Line(string words, params ReadOnlySpan<SceneObject> controls) =>
        Kit.Box(words, Wide, Row, Words(words, 23).Hold(Anchor.Left, 4), Kit.Row(8, controls).Hold(Anchor.Right));

    /// <summary>Fills from the left.</summary>
    internal static SceneObject Bar(float width, float height = 16) => Flat("Groove", width, height, Well, height / 3)
        .With(new SceneObject("Bar") { Rect.Filling(3), new Image { Colour = Mint, Fill = 0, TakesTouches = false } });
}
