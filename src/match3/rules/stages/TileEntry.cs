using System.Text.Json.Serialization;
using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>One cell of a stage as designed.</summary>
public sealed class TileEntry
{
    /// <summary>One piece id for each layer, -1 for none.</summary>
    public List<int> PiecesId = [];

    public bool IsSpawner;
    public bool IsNoDrinkSpawner;
    public bool IsVanish;

    /// <summary>No random piece is placed here at the start.</summary>
    public bool IsEmpty;

    public bool IsPreIdleSpawner;
    public bool IsPreIdleVanisher;
    public bool IsPreIdleMoving;
    public Direction PreIdleDirection;
    public bool IsGravityChanged;
    public bool IsPregameBoosterPosition;
    public Direction GravityDirection = Direction.Down;
    public int X;
    public int Y;

    /// <summary>For each tutorial step, which neighbours are lit too. Worked out, so it has no part in the stage's text.</summary>
    [JsonIgnore]
    public int[] SpotlightTilemapValues = new int[StageInfo.SPOTLIGHT_STEP_LIMIT];

    /// <summary>Bit s: lit at tutorial step s.</summary>
    public int isSpotlightVisual;

    /// <summary>Bit s: can be touched at tutorial step s.</summary>
    public int isSpotlightInput;

    public TileEntry() { }

    public TileEntry(int x, int y)
    {
        (X, Y) = (x, y);
        PiecesId = [-1, -1, -1, -1];
    }

    public bool IsSpotlightVisual(int step) => (isSpotlightVisual >> step & 1) != 0;
    public bool IsSpotlightInput(int step) => (isSpotlightInput >> step & 1) != 0;

    public bool AllLayersEmpty() => PiecesId.TrueForAll(id => id == -1);

    /// <summary>Whether the cell carries anything worth storing.</summary>
    public bool ShouldSerialize() =>
        IsSpawner || IsNoDrinkSpawner || IsVanish || IsEmpty || IsPreIdleSpawner || IsPreIdleVanisher || IsPreIdleMoving
        || IsGravityChanged || isSpotlightVisual != 0 || isSpotlightInput != 0 || IsPregameBoosterPosition || !AllLayersEmpty();

    internal bool IsWall => PiecesId.Count > MATCHABLE_LAYER && PiecesId[MATCHABLE_LAYER] == (int)PiecesConfigEnum.WALL;
}
