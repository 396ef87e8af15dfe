namespace Match3Base;

/// <summary>What follows from a stage and is tedious to work out twice.</summary>
public interface IStageInfo
{
    bool HasChangedGravity { get; }
    List<GridPosition> VanishPoints { get; }
    List<GridPosition> SpawnerPoints { get; }
    List<GridPosition> PreIdleVanishPoints { get; }
    List<GridPosition> PreIdleSpawnerPoints { get; }

    /// <summary>Open sides of each cell: 1 above, 2 left, 4 below, 8 right.</summary>
    int[,] BoardTileMask { get; }

    /// <summary>Chains of cells with their own gravity, each from the source on.</summary>
    List<List<GridPosition>> GravityDirectionalPaths { get; }

    bool HasSpotlightInfo(int currentStep);
    string? BoosterSpotlightTag { get; }
    List<string> SpotlightTags { get; }
    List<SpotlightTextPosition> SpotlightTextPositions { get; }
    bool HasSpotlight();
}

public enum SpotlightTextPosition { UP, DOWN }
