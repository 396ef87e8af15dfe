using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>Darkens everything but a few cells of the board and what belongs to them.</summary>
public sealed partial class SpotlightVisual : Component
{
    public const string SPOTLIGHT_SORTING_LAYER_NAME = "Match3Spotlight";
    const float fadeTime = .5f, targetAlpha = .69f;

    static readonly Colour dark = "#1e1640";

    Tween? fading;
    float shade;
    IStageConfig? stage;

    public required SpriteRenderer Fade { get; init; }

    /// <summary>Where the dark is open, and the line round that.</summary>
    public required SpriteMask Opening { get; init; }
    public required SpriteRenderer Frame { get; init; }

    public required SpotlightHand Hand { get; init; }

    /// <summary>What lies beside the board gets dark with it.</summary>
    public required Veil[] Surroundings { get; init; }

    public void Initialize(Match3BoardView boardView, IStageConfig stageConfig)
    {
        if (stage is not null) return;
        stage = stageConfig;
        Shade(0);
    }

    /// <summary>Lights the cells of a step. False when there is nothing to show for it.</summary>
    public bool AddTutorialTileMasks(Match3BoardView? boardView, IStageConfig stageConfig, int step)
    {
        ResetSpotlight();
        if (boardView is null || !stageConfig.GetStageInfo().HasSpotlightInfo(step)) return false;
        var lit = new BoardOutline((x, y) => stageConfig.GetGridTile(x, y).IsSpotlightVisual(step));
        Open($"{stageConfig.GetName()} step {step}", lit);
        lit.Frame(Frame, $"{stageConfig.GetName()} frame {step}");
        Frame.Object.Active = true;
        Frame.Enabled = true;
        var guides = stageConfig.GetGridTiles().FindAll(c => c.IsSpotlightVisual(step) && !c.IsSpotlightInput(step));
        // With two ways to go the player is to find one.
        if (guides is [var guide]) Hand.Show(boardView.GetPiecePosition(guide.X, guide.Y, MATCHABLE_LAYER) - boardView.Object.Position, GetWorldHandAnimation(guide, step));
        ShowFade();
        return true;
    }

    /// <summary>The piece goes to its only lit neighbour; where there are more, or none, it's tapped.</summary>
    public static Direction GetWorldHandAnimation(TileEntry tile, int step) => tile.SpotlightTilemapValues[step] switch
    {
        1 => Direction.Up,
        2 => Direction.Left,
        4 => Direction.Down,
        8 => Direction.Right,
        _ => Direction.None,
    };

    void Open(string name, BoardOutline cells)
    {
        Opening.Sprite = cells.DrawShape(name);
        Opening.Enabled = true;
    }

    /// <summary>Lights the whole board: a booster looks for its place.</summary>
    public void EnableBoardFocus()
    {
        Open("whole board", new((x, y) => !stage!.GetGridTile(x, y).IsWall));
        SetBoardMaskActive(true);
        ShowFade();
    }

    public void DisableBoardFocus()
    {
        HideBoosterButtonSpotlight();
        Hide();
    }

    public void ShowFade()
    {
        fading?.Kill();
        Fade.Object.Active = true;
        fading = Tween.Value(shade, targetAlpha, fadeTime, Shade).For(this).Play();
    }

    public void Hide()
    {
        fading?.Kill();
        fading = Tween.Value(shade, 0, fadeTime, Shade).For(this).Unscaled().OnComplete(ResetSpotlight).Play();
        Frame.Enabled = false;
        Hand.Hide();
        HideBoosterButtonSpotlight();
    }

    /// <summary>Closes the dark.</summary>
    public void ResetSpotlight() => (Opening.Enabled, Frame.Enabled, Fade.Object.Active) = (false, false, shade > 0);

    public void SetBoardMaskActive(bool active) => Opening.Object.Active = active;

    void Shade(float alpha)
    {
        shade = alpha;
        Fade.Tint = dark.WithAlpha(alpha);
        foreach (var veil in Surroundings) veil.Colour = dark.WithAlpha(alpha);
        foreach (var (kind, tool) in Tools) tool.Veil.Colour = kind == litTool ? default : dark.WithAlpha(alpha);
    }

    protected override void OnDestroyed() => fading?.Kill();
}
