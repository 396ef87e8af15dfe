namespace Match3Base;

/// <summary>Changes the pictures of a surface's quarters when its neighbours come and go.</summary>
public sealed class TiledPiecesSwitcher : Component
{
    int currentValue = -1;
    TiledType currentTiledType;

    /// <summary>The quarters: upper left, upper right, lower right, lower left.</summary>
    public required IReadOnlyList<SpriteRenderer> tiledMembers { get; init; }
    public required IReadOnlyList<Sprite> tiledSprites { get; init; }

    /// <summary>A new life: the next value counts as a change, whatever was shown before.</summary>
    public void Forget() => currentValue = -1;

    /// <summary>True when it changed.</summary>
    public bool SwitchByTileValue(int value, TiledType tiledType)
    {
        if (value == currentValue && tiledType == currentTiledType) return false;
        currentValue = value;
        currentTiledType = tiledType;
        if (tiledType == TiledType.FourNeighbours)
        {
            Log.Error("FourNeighbours not yet supported!");
            return false;
        }
        if (!PieceConfig.TiledPieceConfig.EightNeighboursConfig.TryGetValue(value, out var pictures)) return false;
        for (int i = 0; i < pictures.Length && i < tiledMembers.Count; i++) tiledMembers[i].Sprite = tiledSprites[pictures[i]];
        return true;
    }
}
