using ZKMatch3Base;
using ZKQuorl.Flow;

namespace Match3Base;

static partial class Match3Scene
{
    static readonly DestructionBoosterType[] tools = [DestructionBoosterType.SINGLE, DestructionBoosterType.CROSS, DestructionBoosterType.SIMILAR];

    /// <summary>Everything round the board; what has to be beside the match's controllers goes to the match.</summary>
    static void AddHud(SceneObject hud, SceneObject match, Match3BoardView board)
    {
        var panel = SidePanel.Build();
        var bar = Tools();
        var corner = Kit.Box("Corner", 180, 92,
            Kit.IconButton("icons/gear", Look.Blue, 86).Named("Settings").At(0, 0).With(_ => new ZKMachinaTriggerButton(ZKMachinaTriggers.Settings)).With(_ => new DisabledWhileOnboarding()),
            Kit.IconButton("icons/door", Look.Red, 86).Named("GiveUp").At(94, 0).With(_ => new DisabledWhileOnboarding()));
        var skip = Kit.Skip().Shown(false);
        var locked = new CanvasGroup();
        hud.Add(new SceneObject("Edges")
        {
            Rect.Filling(), new SafeArea(),
            new SceneObject("Beside") { Rect.Filling(), locked, panel, bar }, corner, skip, ShuffleWord(), Tutorial(board.Object, panel, bar, corner),
        });
        if (BuildConfig.Get().DebugTools) hud.Add(QA.QAPanel.Build());
        hud.Add(new Match3Hud { Board = board, Panel = panel, Tools = bar, Corner = corner, Skip = skip });
        board.MovesCounter = panel.Below("Number");
        match.Add(new Match3SceneView { SkipBonusButton = skip.Get<Button>()!, quitButton = corner.Below("GiveUp"), holderPanelCanvas = locked });
    }

    static SceneObject Tools()
    {
        var bar = Kit.Box("Tools", 168, 548);
        foreach (var kind in tools) bar.Add(BoosterCards.Tool(Match3BoosterData.GetBooster(kind)));
        // One hand holds one tool.
        var hand = bar.Add(new ToggleGroup { CanBeEmpty = true });
        foreach (var tool in bar.Children) tool.Get<Toggle>()!.Group = hand;
        bar.Add(new ToolRow());
        return bar.With(b => new BoosterView { inGameBoostersButton = [.. b.Children.Select(static c => c.Get<InGameBoosterButton>()!)] });
    }

    static SceneObject ShuffleWord()
    {
        // Below the lowest edge that any window has.
        const float Below = -2200, Before = 0;
        var word = Kit.Title("shuffle", 130).Named("Shuffle").Hold(Anchor.Middle, 100, Below);
        word.Add(new ShuffleLabel
        {
            StartingY = Below, EndY = Before,
            animationConfig = new() { MinTime = .45f, Boomerang = true, TimeToBoomerang = 1.1f, ScaleUp = 1.1f, ScaleDown = 1 / 1.1f },
        });
        return word;
    }
}
