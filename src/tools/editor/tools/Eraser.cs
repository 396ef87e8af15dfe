namespace Tools.Editor;

/// <summary>Puts everything away: an empty hand erases. It's lit as long as the hand is empty.</summary>
sealed class Eraser : Component
{
    public required Image Face { get; init; }

    protected override void OnCreated() => Object.Get<Button>()!.Clicked += static () => TileEditorManager.instance.SetCurrentTileBrush(null);

    protected override void OnUpdate()
    {
        var editor = TileEditorManager.instance;
        bool isEmpty = editor is { currentTileBrush: null, currentTreasure: null } && !Scenes.All<TileBrush>().Exists(static brush => brush.IsInHand);
        Face.Flash = isEmpty ? ReselectableTileBrush.Chosen : Colour.Clear;
    }
}
