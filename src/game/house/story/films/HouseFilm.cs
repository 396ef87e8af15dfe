namespace Lunvik.House;

/// <summary>A finished house as it was found and as the player has furnished it, until its lamps go on.</summary>
public sealed class HouseFilm : StoryScene
{
    /// <summary>The house's name, a term.</summary>
    public required string Title { get; init; }

    /// <summary>What leads to the dialogue in its middle.</summary>
    public required string Says { get; init; }

    protected override SceneObject Build() => FilmStage.Build(this);
}
