using Match3Base;

namespace Lunvik.Levels;

/// <summary>Other stages in the place of built-in ones, as set from outside.</summary>
public sealed class RemoteProgression
{
    public List<RemoteProgressionStage>? Progression;
}

public sealed class RemoteProgressionStage
{
    public int StageIndex;
    public string StageName = "";
    public int NumberOfMoves;
}

public interface IMatch3StageLoader
{
    bool TryLoadStage(RemoteProgressionStage stage, out IStageConfig? stageConfig);
}

public sealed class Match3StageLoader : IMatch3StageLoader
{
    public bool TryLoadStage(RemoteProgressionStage stage, out IStageConfig? stageConfig)
    {
        stageConfig = Resources.Load<StageConfig>($"Match3/Configs/Stages/{stage.StageName}");
        return stageConfig is not null;
    }
}

/// <summary>Takes the remote value only if every entry of it is sound.</summary>
public sealed class Match3ProgressionRemoteConfig
{
    readonly Dictionary<int, IStageConfig> overridenStages = [];

    public Match3ProgressionRemoteConfig(IMatch3StageLoader stageLoader)
    {
        var entries = GameServices.GetService<IRemoteConfig>()?.GetValue<RemoteProgression>("ProgressionConfig")?.Progression ?? [];
        foreach (var entry in entries)
            if (entry.NumberOfMoves <= 0 || !stageLoader.TryLoadStage(entry, out var stage) || !overridenStages.TryAdd(entry.StageIndex, stage!))
            {
                this.LogWarning("The stages set from outside are ignored: {0} at {1} can't be used", entry.StageName, entry.StageIndex);
                overridenStages.Clear();
                return;
            }
        // The moves are set last: the loaded stages may be built-in ones, which a refused value must leave alone.
        foreach (var entry in entries) overridenStages[entry.StageIndex].SetNumberOfMoves(entry.NumberOfMoves);
    }

    /// <summary>Replaces stages of the list, and never adds one.</summary>
    public void ApplyRemoteValues(IStageConfig[] stages)
    {
        foreach (var (index, stage) in overridenStages)
            if (index >= 0 && index < stages.Length) stages[index] = stage;
    }
}
