namespace Match3Base;

/// <summary>Lets pieces fall and new ones enter until the board is full.</summary>
public interface IGravityController
{
    void Init(SpawnerManager spawnerManager);
    void RunGravity();

    /// <summary>The ways of the last run, by the cell where each piece now rests.</summary>
    Dictionary<GridPosition, GravityPath> GetGravityPaths();

    bool IsTeleportIn(int x, int y, out GridPosition exit);
    bool IsTeleportOut(int x, int y, out GridPosition entrance);
    bool IsTeleportOut(int x, int y);
    bool IsTeleportEmpty(int x, int y);
    void SetPieceInstantiationProbability(int pieceId, int newProbability);
    void SetBonusProbabilities();
}
