using static Engine.Plain;
using static Tools.Player.PlayerPage;
using static Tools.SettingRows;

namespace Tools.Player;

/// <summary>The batch's table, between all stages and the settings of the chosen one. It opens over the workshop, and goes on when it's put away.</summary>
static class BatchPanel
{
    const float Wide = 1896, High = 992, Row = SettingRows.Height, List = 300, Table = 988, Name = 250, Figure = 118, ForConsole = 70, Top = 76;

    static readonly string[] columns = ["Won", "Moves", "Nearly", "With +5", "With +10"];

    public static SceneObject Build(Toggle opener)
    {
        var (search, stages) = (Field("", List, 44, "Search"), Plain.List(List, High - 92 - ForConsole, 4));
        var (saved, save, run, pause) = (DropDown(330, 48), Button("Save", 120, 48), Run(), Toggle("Pause", 130, 48));
        var chosen = Plain.List(Table, High - 184, 4).Named("Chosen");
        var locked = new CanvasGroup();
        stages.Add(locked);
        var list = new BatchStageList
        {
            TileStagePrefab = static name => Button(name, List, Row), TileStageSelectedPrefab = Tile, CollectPanel = locked, CollectPanelContent = stages.Below("Content"),
            CollectPanelChoosen = chosen.Below("Content"), SearchField = search.Get<TextField>()!, SavedBatchesDropdown = saved.Get<DropDown>()!, SaveButton = save.Get<Button>()!,
        };
        opener.Changed += on =>
        {
            if (on) list.LoadStages();
        };
        var head = Kit.Box("Head", Table, 30, Words("Stage", 22, Pale).Hold(Anchor.Left, 56));
        for (int i = 0; i < columns.Length; i++) head.Add(Words(columns[i], 22, Pale).Hold(Anchor.Left, 56 + Name + i * Figure));
        var report = Words("", 20, Pale, width: Table);
        var settings = Settings(out var manager, list, run, pause, report);
        return Flat("BatchPanel", Wide, High, "#2a1c62", 16).Hold(Anchor.Top, 0, -Top).With(
            search.At(16, 16), stages.At(16, 72),
            Kit.Row(10, saved, save).At(16 + List + 20, 16), Kit.Row(10, pause, run).Hold(Anchor.UpperLeft, 16 + List + 20 + Table - 310, -16),
            head.At(16 + List + 20, 76), chosen.At(16 + List + 20, 112), report.At(16 + List + 20, High - 46), settings.At(Wide - 544, 16))
            .With(_ => list).With(_ => manager).With(_ => new PutAway { Opener = opener });
    }

    static SceneObject Settings(out BatchAutomaticPlayerManager manager, BatchStageList list, SceneObject run, SceneObject pause, SceneObject report)
    {
        var (moves, own, attempts, profile) = (Number(), Words("", 24, Mint, Weight.Display, 50), Number(), DropDown(240, Row));
        var (clever, level) = (Slider(0, BatchAutomaticPlayerManager.MAX_INTELLIGENCE, 0, 210, Row, whole: false), Words("0", 24, Mint, Weight.Display, 50));
        clever.Get<Slider>()!.Changed += value => level.Get<Text>()!.Value = $"{value:0.#}";
        var chosen = Words("", 28, weight: Weight.Display);
        var (more, help) = (Toggle("Twice 5 more moves when none is left", SettingRows.Width, Row), new HelpRows());
        manager = list.BatchManager = new()
        {
            SelectedStageLabel = chosen.Get<Text>()!, NumberOfMovesInput = moves.Get<TextField>()!, NumberOfMovesLabel = own.Get<Text>()!, MissingFruitToggle = help.Missing, DoubleFruitToggle = help.Pairs,
            DelayMoves = help.Delay, MovesThrehold = help.Threshold, NumberOfAttemps = attempts.Get<TextField>()!, PlayerProfiles = profile.Get<DropDown>()!,
            IntelligenceSlider = clever.Get<Slider>()!, TenMoreMovesToggle = more.Get<Toggle>()!, MinimumProbability = help.Least,
            RunAndAbortButton = run.Get<Button>()!, RunAndAbortText = run.GetInChildren<Text>(true)!, PauseToggle = pause.Get<Toggle>()!, ReportText = report.Get<Text>()!, BatchStageList = list,
        };
        return Kit.Column(8, chosen,
            Line("Attempts", attempts), Line("Moves, and those of the stage", moves, own), Line("Who plays", profile), Line(HowClever, level, clever), more, help.Build());
    }

    static BatchSelectedStage Tile(BatchAutomaticPlayerManager batch, StageConfig stage)
    {
        var (tile, delete, bar) = (Flat(stage.Name, Table, 44, Colour.White, 10), Button("x", 36, 36, Red), Bar(Name - 20, 10));
        tile.Get<Image>()!.Sprite = row;
        delete.GetInChildren<Text>(true)!.Size = 28;
        tile.With(delete.Hold(Anchor.Left, 6), Words(stage.Name, 23, weight: Weight.Display, width: Name - 10).Hold(Anchor.Left, 56, 5), bar.Hold(Anchor.Left, 56, -14));
        var figures = new Text[columns.Length];
        for (int i = 0; i < figures.Length; i++)
        {
            var figure = Words("", 24, width: Figure - 10).Hold(Anchor.Left, 56 + Name + i * Figure);
            figures[i] = figure.Get<Text>()!;
            tile.Add(figure);
        }
        var chosen = new BatchSelectedStage
        {
            Batch = batch, DeleteButton = delete.Get<Button>()!, TileStageImage = tile.Get<Image>()!, LoadingBar = bar.Image("Bar"), Figures = figures, StageConfig = stage,
        };
        tile.With(_ => new Button { Colours = ControlColours.None }).With(_ => chosen);
        return chosen;
    }

    // The row is tinted by its state. It is pale enough for that, and dark enough for white letters.
    static readonly Sprite row = Sprite.Draw("batch row", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 60 60" data-edges="20"><rect width="60" height="60" rx="18" fill="#7a6cae"/></svg>""");

    /// <summary>Hides the panel but keeps it awake: otherwise the batch would end.</summary>
    sealed class PutAway : Component
    {
        readonly CanvasGroup sheet = new();
        readonly ZKBackKeyAction backKey;

        public PutAway() => backKey = new(() => Opener!.IsOn = false, shouldPopAutomatically: false);

        public required Toggle Opener { get; init; }

        protected override void OnCreated()
        {
            Object.Add(sheet);
            Opener.Changed += Show;
            Show(false);
        }

        protected override void OnDisabled() => ZKBackKeyManager.Instance.RemoveAction(backKey);

        void Show(bool shown)
        {
            (sheet.Alpha, sheet.Interactable, sheet.BlocksTouches) = (shown ? 1 : 0, shown, shown);
            ZKBackKeyManager.Instance.RemoveAction(backKey);
            if (shown) ZKBackKeyManager.Instance.PushAction(backKey);
        }
    }
}
