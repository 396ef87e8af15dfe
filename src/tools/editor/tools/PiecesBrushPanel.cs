namespace Tools.Editor;

/// <summary>A brush for every kind of piece that can be placed.</summary>
public sealed class PiecesBrushPanel : Component
{
    public required Func<PieceConfigEntry, SceneObject> tileButton { get; init; }

    public bool specials { get; set; } = true;
    public bool normal { get; set; } = true;
    public bool other { get; set; } = true;
    public List<PieceBrush> piecesBrush { get; private set; } = [];

    protected override void OnStarted() => UpdatePanel();

    public void UpdatePanel()
    {
        piecesBrush = [];
        foreach (var piece in TileEditorManager.instance.tilesetConfig.entries)
        {
            if (!piece.ShowInEditor || !PieceSign.CanBeShown(piece)) continue;
            var button = tileButton(piece);
            Object.Add(button);
            piecesBrush.Add(button.Get<PieceBrush>()!);
        }
        Layout.Now();
        Object.GetInParents<ScrollView>()?.VerticalPosition = 1;
    }

    public void FilterSpecials()
    {
        foreach (var brush in piecesBrush)
            brush.Object.Active = brush.tile switch
            {
                { PieceType: PieceTypeEnum.Special } => specials,
                { Matchable: true, Destructible: true } => normal,
                _ => other,
            };
    }
}
