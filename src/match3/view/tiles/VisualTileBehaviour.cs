namespace Match3Base;

/// <summary>A cell with a part of its own: a gate, a belt, the end of a portal.</summary>
public sealed class VisualTileBehaviour : Component, ITiledTileView
{
    public const string VISUAL_BEHAVIOUR_ACTIVATE = "Activate";

    SceneObject? currentTileObject;

    /// <summary>The ways in which it can join its neighbours.</summary>
    public IReadOnlyList<TiledPiecePropertiesComponent> tiledTileObjects { get; init; } = [];

    /// <summary>The ends of a portal are seen in one of these colours.</summary>
    public IReadOnlyList<SceneObject> pairs { get; init; } = [];

    public void ShowPair(int pair)
    {
        for (int i = 0; i < pairs.Count; i++) pairs[i].Active = i == pair % pairs.Count;
    }

    public void AnimateVisualBehaviour() => Object.GetInChildren<StateMachine>()?.Set(VISUAL_BEHAVIOUR_ACTIVATE);

    public void SetTiledTile(int value, TiledType tiledType)
    {
        if (currentTileObject is not null) currentTileObject.Active = false;
        currentTileObject = tiledTileObjects.FirstOrDefault(variant => variant.TilePositionValue(tiledType) == value)?.Object
            ?? throw new InvalidOperationException($"{this} has no variant for the neighbours {value}");
        currentTileObject.Active = true;
    }

    /// <summary>Shows only what points there.</summary>
    public void SetTiledTileDirection(Direction direction)
    {
        foreach (var sign in currentTileObject?.AllInChildren<DirectionIndicator>(inactive: true) ?? []) sign.Object.Active = sign.direction == direction;
    }
}

/// <summary>A part of a tile that shows only when it runs this way.</summary>
public sealed class DirectionIndicator : Component
{
    public Direction direction { get; init; }
}
