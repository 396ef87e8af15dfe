namespace Lunvik.House;

/// <summary>Pictures one after the other, each waiting for a tap.</summary>
public sealed class Comic : StoryScene
{
    public required List<ComicPicture> Pictures { get; init; }

    protected override SceneObject Build() => ComicBook.Build(Pictures);
}

/// <param name="Drawing">Its layers are called far, middle and near.</param>
/// <param name="Says">A term of the text table.</param>
/// <param name="ComesNearer">It drifts towards the reader and not to the side.</param>
public sealed record ComicPicture(string Drawing, string Says, bool ComesNearer = false);
