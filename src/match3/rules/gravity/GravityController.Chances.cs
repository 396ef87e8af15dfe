namespace Match3Base;

public sealed partial class GravityController
{
    /// <summary>A roll below this always succeeds, so no chance has to grow further.</summary>
    const int Certain = 100;

    /// <summary>Kinds that the board has to be fed with, in the order of the stage's list.</summary>
    readonly List<DynamicChance> dynamicPieces = [];

    sealed class DynamicChance(PieceProbabilityEntry entry)
    {
        public readonly int Id = entry.PieceId, Multiplier = entry.RandomMultiplier;
        public int Chance = entry.Probability, Default = entry.Probability;
    }

    void BuildDynamicChances()
    {
        dynamicPieces.Clear();
        foreach (var entry in match3BoardController.GetLoadedStageConfig().GetPiecesProbability())
            if (entry.Probability > 0 && pieceConfigs.Find(entry.PieceId) is { DynamicSpawn: true }) dynamicPieces.Add(new(entry));
    }

    public void SetPieceInstantiationProbability(int pieceId, int newProbability)
    {
        if (dynamicPieces.Find(piece => piece.Id == pieceId) is { } piece) piece.Chance = piece.Default = newProbability;
    }

    int GetPieceToInstantiate(int x, int y)
    {
        foreach (var piece in dynamicPieces)
            if (MaySpawn(piece, x, y) && Random.Range(0, Certain) < piece.Chance * piece.Multiplier) return piece.Id;
        return SpawnerManager.Spawn(x, y);
    }

    bool MaySpawn(DynamicChance piece, int x, int y) =>
        !match3BoardController.Counts.IsPieceCounterAtMaxCount(piece.Id) && piece.Chance > 0 && SpawnerManager.GetSpawner(x, y) is not { SpawnsDrink: false }
        && (match3GoalsController is null
            || match3BoardController.Counts.GetPieceCount(piece.Id) + match3Statistics.GetNumberOfCollectedPieces(piece.Id) < match3Statistics.GetPieceCollectGoal(piece.Id));

    /// <summary>The longer a piece hasn't come, the surer it will.</summary>
    void UpdateDynamicChances()
    {
        foreach (var piece in dynamicPieces)
            piece.Chance = match3BoardController.Counts.IsPieceCounterAtMaxCount(piece.Id) ? piece.Default : Math.Min(piece.Chance * piece.Multiplier, Certain);
    }

    /// <summary>Where all chances of new pieces stand, so that moves can be tried and taken back.</summary>
    public SpawnState Capture() => new([.. dynamicPieces.Select(piece => (piece.Chance, piece.Default))], SpawnerManager.Capture());

    public void Restore(SpawnState state)
    {
        for (int i = 0; i < dynamicPieces.Count; i++) (dynamicPieces[i].Chance, dynamicPieces[i].Default) = state.Chances[i];
        SpawnerManager.Restore(state.Memory);
    }
}

/// <summary>The chances of the pieces to come.</summary>
public sealed record SpawnState((int Chance, int Default)[] Chances, SpawnerMemory Memory);
