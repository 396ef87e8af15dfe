namespace Lunvik.House;

/// <summary>What hangs in rooms that can't be furnished: a padlock, or only words for whoever asks.</summary>
static class Padlock
{
    [Template("Rooms/Padlock")]
    static SceneObject Build()
    {
        var (message, picture) = (StretchText.Build(), new Image("icons/lock"));
        message.LocalPosition = new(0, 1.4f, 0);
        return new("Padlock")
        {
            new SceneObject("Face") { new Canvas { InWorld = true }, new Upright(), new SceneObject("Picture") { Rect.At(Anchor.Middle, 0, 0, 150, 150), picture } },
            message, new TapGesture(), new PadlockController { stretchMessage = message.Get<StretchText>()!, Picture = picture, padlockOffset = 1.1f },
        };
    }

    [Template("Rooms/InaccessibleFeedback")]
    static SceneObject Words() => new("Message") { StretchText.Build() };
}
