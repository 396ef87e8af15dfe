/*
 * Keeps the ids of the last two pieces that entered at one cell, newest first, so that
 * SpawnerManager can tell which colour to repeat and when it has already come twice.
 */
namespace Match3Base;

/// <summary>A cell where pieces enter. It remembers the last two.</summary>
public sealed class Spawner(bool spawnsDrink)
{
    public const int MAX_SPAWNER_MEMORY = 2;

    readonly List<int> lastSpawnedPieces = new(MAX_SPAWNER_MEMORY + 1);

    public bool SpawnsDrink { get; } = spawnsDrink;

    public void RegisterSpawnedPiece(int id)
    {
        lastSpawnedPieces.Insert(0, id);
        // With 5 and 3 remembered, registering 7 gives 7, 5, 3, and the 3 is dropped.
        if (lastSpawnedPieces.Count > MAX_SPAWNER_MEMORY) lastSpawnedPieces.RemoveAt(MAX_SPAWNER_MEMORY);
    }

    /// <summary>
    /// Gives -1 before the first piece.
    /// </summary>
    public int LastSpawnedPiece() => lastSpawnedPieces is [var last, ..] ? last : -1;
    /// <summary>
    /// False until two pieces are remembered.
    /// </summary>
    public bool SpawnedDoubleFruit() => lastSpawnedPieces is [var last, var other] && last == other;

    internal int[] Capture() => [.. lastSpawnedPieces];

    internal void Restore(int[] captured)
    {
        lastSpawnedPieces.Clear();
        lastSpawnedPieces.AddRange(captured);
    }
}
