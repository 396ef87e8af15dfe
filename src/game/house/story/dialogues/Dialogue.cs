using Lunvik.HUD;

namespace Lunvik.House;

/// <summary>A talk between two friends at most.</summary>
public sealed class Dialogue : StoryScene
{
    public required List<DialogueLine> Lines { get; init; }

    protected override SceneObject Build() => TalkStage.Build(Lines);
}

/// <param name="Who">The speaker's drawing.</param>
/// <param name="Face">The one that goes with the words.</param>
/// <param name="Says">A term of the text table.</param>
/// <param name="IsYourTurn">It asks for something that can be done right away: the line stays until that is done, and leaves room for it.</param>
/// <param name="Shows">The part of the display that it is about.</param>
public sealed record DialogueLine(string Who, string Face, string Says, bool IsYourTurn = false, HUDGroup? Shows = null);
