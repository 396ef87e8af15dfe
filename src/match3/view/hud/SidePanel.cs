using System.Numerics;

namespace Match3Base;

/// <summary>Level, Hazel, moves and goals: upright at the left edge, or lying at the top where the window is narrow.</summary>
sealed class SidePanel : Component
{
    /// <summary>How large it is upright and lying.</summary>
    public static readonly Vector2 Upright = new(414, 1080), Lying = new(1080, 222);

    static readonly GoalPlaces
        tallGoals = new(new(162, 168), new(0, 184), 1.2f, 1.56f, 1.9f),
        uprightGoals = new(new(158, 124), new(162, 0), 1.04f, 1.1f, 1.7f),
        lyingGoals = new(default, new(230, 0), .95f, Row: 552);

    SceneObject? score;

    public static SceneObject Build()
    {
        var goals = new SceneObject("List") { Rect.Filling(), new GoalGrid(), };
        var coin = Kit.Box("Coins", 300, 250, Kit.Picture("icons/coin", 166).Named("Coin").Hold(Anchor.Top), Kit.Number("0", 96, edgeWidth: .13f).Named("Amount").Hold(Anchor.Bottom, 0, -6))
            .Hold(Anchor.Middle).Shown(false).With(_ => new CanvasGroup())
            .With(c => new CollectUI { text = c.Text("Amount"), image = c.Image("Coin"), canvasGroup = c.Get<CanvasGroup>()! });
        goals.Add(new GoalsView { CollectCoinUI = coin.Get<CollectUI>()!, CollectGoalUIPrefab = Template.At("Match3/HudGoal")! });
        var number = Kit.Number("0", 112, edgeWidth: .13f).Named("Number");
        number.Add(new CounterUI { text = number.Get<Text>()!, moreMovesFx = Template.At("Match3/CounterRing"), bonusFX = Template.At("Match3/CounterRing") });
        var hazel = Kit.Lookout("hazel", "happy", 346, 306).Named("Hazel");
        hazel.Add(new Match3CharacterMoodController { Hazel = hazel.GetInChildren<Figure>()! });
        var level = Kit.Ribbon("level_title", 506, 96, 50).Named("Level");
        level.Add(new StageIndexUI { text = level.LocalisedText("Title") });
        return Kit.Box("SidePanel", Upright.X, Upright.Y,
            new SceneObject("Back") { new Rect(), new Image("ui/side") }, hazel, level,
            Paper("Moves", Kit.Label("moves", 38).Fitting(130).Named("Word"), number),
            Paper("Goals", goals, coin)).With(_ => new SidePanel());
    }

    static SceneObject Paper(string name, params ReadOnlySpan<SceneObject> children)
    {
        var paper = Kit.Panel(362, 152, children).Named(name);
        paper.Get<Image>()!.Edges = .62f;
        return paper;
    }

    /// <summary>The score shows here when the game counts one.</summary>
    protected override void OnCreated()
    {
        if (Match3Services.Instance.GetService<ILevelScoreToggle>() is { LevelScoreToggle: true }) score = Template.At("Match3/ScoreBar")?.Copy(Object);
    }

    public void Stand()
    {
        Put("Back", -30, 52, 444, 996).Get<Image>()!.Sprite = Sprite.At("ui/side");
        Put("Hazel", 27, 119, 356, 316);
        Put("Level", -70, 38, 506, 96);
        Put("Moves", 24, 448, 362, 152);
        Object.Below("Word").Hold(Anchor.Middle, -90, 4);
        Object.Below("Number").Hold(Anchor.Middle, 67, 2);
        Put("Goals", 24, 610, 362, score is null ? 400 : 274);
        Object.Below("List").Get<GoalGrid>()!.Places = score is null ? tallGoals : uprightGoals;
        Object.Below("Coins").LocalScale = Vector3.One;
        score?.Sized(342, 126).At(34, 892).Below("Score").Shown(true);
    }

    public void LieDown()
    {
        Put("Back", 14, -20, 1052, 242).Get<Image>()!.Sprite = Sprite.At("ui/bar");
        Put("Hazel", 36, 18, 356, 316, .51f);
        Put("Level", 22, 150, 353, 96, .6f);
        Put("Moves", 836, 14, 208, 190);
        Object.Below("Word").Hold(Anchor.Middle, 0, 46);
        Object.Below("Number").Hold(Anchor.Middle, 0, -22);
        Put("Goals", 238, 14, 588, score is null ? 190 : 144);
        Object.Below("List").Get<GoalGrid>()!.Places = lyingGoals;
        Object.Below("Coins").LocalScale = new(.62f);
        score?.Sized(570, 72).At(247, 148).Below("Score").Shown(false);
    }

    SceneObject Put(string name, float x, float y, float width, float height, float scale = 1)
    {
        var part = Object.Below(name).Sized(width, height).At(x, y);
        part.LocalScale = new(scale);
        return part;
    }
}
