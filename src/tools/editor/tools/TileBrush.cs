namespace Tools.Editor;

/// <summary>A button that says what a press on a cell will do.</summary>
public abstract class TileBrush : Component
{
    /// <summary>While it can't be clicked it is the one in the hand, and lit.</summary>
    public static readonly ControlColours Lit = new(Ink.Plain, new(Colour.White, 0, "#ffffff18"), new("#d0c4f0"), "#ffd03266");

    protected static TileEditorManager Editor => TileEditorManager.instance;

    protected Button tileButton => field ??= Object.Get<Button>()!;

    protected override void OnStarted() => tileButton.Clicked += SelectTile;

    public virtual void SelectTile()
    {
        Editor.Take(this);
        tileButton.Interactable = false;
    }

    public virtual void DeselectBrush() => tileButton.Interactable = true;

    public abstract void Paint(GridTile cell);
}

/// <summary>It can be clicked again while it's in the hand, so its picture says that it is.</summary>
public abstract class ReselectableTileBrush : TileBrush
{
    internal static readonly Colour Chosen = "#ffd03266";

    public required Image ButtomImage { get; init; }

    public override void SelectTile()
    {
        base.SelectTile();
        tileButton.Interactable = true;
        ButtomImage.Flash = Chosen;
    }

    public override void DeselectBrush()
    {
        base.DeselectBrush();
        ButtomImage.Flash = Colour.Clear;
    }
}

/// <summary>Puts one kind of piece into cells.</summary>
public sealed class PieceBrush : TileBrush
{
    public required PieceConfigEntry tile { get; init; }

    public override void Paint(GridTile cell)
    {
        cell.manuallyPlaced = true;
        cell.SetTile(tile);
    }
}
