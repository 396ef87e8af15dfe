using ZKMatch3Base;
using static Engine.Plain;
using static Tools.SettingRows;

namespace Tools.Player;

/// <summary>The automatic player's page in the workshop.</summary>
static class PlayerPage
{
    // At this value it wins about as often as people do.
    const int LikePeople = 17;
    const float ReportHigh = 326;
    internal static readonly string HowClever = $"How clever (people: {LikePeople})";

    public static SceneObject Build()
    {
        var (profile, attempts, clever, level) = (DropDown(220, Height), Number("100"), Slider(0, 20, LikePeople, 210, Height, whole: false), Words($"{LikePeople}", 24, Mint, Weight.Display, 50));
        var (more, help) = (Toggle("Twice 5 more moves when none is left", Width, Height), new HelpRows());
        clever.Get<Slider>()!.Changed += value => level.Get<Text>()!.Value = $"{value:0.#}";
        var boosters = Match3BoosterData.GetPreGameBoosters().Values.ToDictionary(static b => b, static b => Toggle(b.Name, 108, Height));
        var inputs = Kit.Column(8,
            Line("Who plays", profile), Line(HowClever, level, clever), Line("Attempts", attempts), Line("Takes along", [.. boosters.Values]), more, help.Build()).Named("Inputs");
        var locked = new CanvasGroup();
        inputs.Add(locked);

        var (run, report, percent, summary) = (Run(), Button("Last attempt into the report", 346, 48), Words("", 24, width: 90), Words("", 18, width: Width));
        (summary.Get<Text>()!.Wraps, summary.Get<Text>()!.Hugs, summary.Get<Text>()!.Align) = (true, true, Anchor.UpperLeft);
        summary.Rect.Size = new(Width, float.NaN);
        var bar = Bar(Width - 100);
        var manager = new AutomaticPlayerManager
        {
            preGameBoosters = boosters.ToDictionary(static b => b.Key, static b => b.Value.Get<Toggle>()!),
            intelligenceSlider = clever.Get<Slider>()!, runText = run.GetInChildren<Text>(true)!, playerProfiles = profile.Get<DropDown>()!,
            doubleFruitEnabled = help.Pairs, missingFruitEnabled = help.Missing, tenMoreMoves = more.Get<Toggle>()!,
            movesThreshold = help.Threshold, delayedMovesThreshold = help.Delay, missingFruitMinimumProbability = help.Least,
            InteractablePanel = locked, ProgressBar = bar.Image("Bar"), ProgressText = percent.Get<Text>()!, outputUI = summary.Get<Text>()!, attemps = attempts.Get<TextField>()!,
            RunAbortSwitchButton = run.Get<Button>()!,
        };
        report.Get<Button>()!.Clicked += manager.CSVReportOutput;
        var page = Kit.Column(12, inputs, Kit.Row(12, run, report), Kit.Row(10, bar, percent), List(Width, ReportHigh, 0, summary)).At(12, 12);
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

    /// <summary>Fills from the left.</summary>
    internal static SceneObject Bar(float width, float height = 16) => Flat("Groove", width, height, Well, height / 3)
        .With(new SceneObject("Bar") { Rect.Filling(3), new Image { Colour = Mint, Fill = 0, TakesTouches = false } });
}
