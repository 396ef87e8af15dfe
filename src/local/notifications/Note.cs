namespace Local;

/// <summary>What the machine says, at the upper edge of the window.</summary>
sealed class Note : Component
{
    const float MoveSeconds = .3f, ReadSeconds = 6, Height = 190, Above = 20;

    public static void Show(string title, string message)
    {
        var card = Kit.Card(CardLook.Plain, 820, Height - Above,
            Kit.Picture("pieces/pear", 110).Hold(Anchor.Left, 28),
            Kit.Label("", 42).Named("Title").Hold(Anchor.UpperLeft, 164, -24),
            Kit.Sentence("", 36, 620).Named("Message").Sized(620, 70).Aligned(Anchor.Left).Hold(Anchor.LowerLeft, 164, 18)).Hold(Anchor.Top, 0, -Above);
        card.Text("Title").Value = title;
        card.Text("Message").Value = message;
        _ = new SceneObject(nameof(Note)) { new Canvas { Order = 600 }, card, new Note() }.Live();
        Sequence.Of(
            card.Rect.SlideYTo(-Above, MoveSeconds).From(Height).Ease(Ease.OutBack),
            card.Rect.SlideYTo(Height, MoveSeconds).Delay(ReadSeconds).Ease(Ease.InQuad)).OnComplete(() => card.Parent!.Destroy()).Unscaled().Play();
    }

    public static void Clear()
    {
        foreach (var note in Scenes.All<Note>()) note.Object.Destroy();
    }
}
