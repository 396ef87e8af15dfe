namespace Tools.Editor;

/// <summary>Puts everything away: an empty hand erases. It's lit as long as the hand is empty.</summary>
sealed class Eraser : Component
{
    public required Image Face { get; init; }

    protected override void OnCreated() => Object.Get<Button>()!.Clicked += static () => TileEditorManager.instance.SetCurrentTileBrush(null);

    protected override void OnUpdate() =>
        Face.Flash = TileEditorManager.instance is { Brush: null, currentTreasure: null } ? ReselectableTileBrush.Chosen : Colour.Clear;
}
