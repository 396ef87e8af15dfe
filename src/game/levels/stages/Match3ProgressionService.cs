using Match3Base;
using ZKQuorl;

namespace Lunvik.Levels;

/// <summary>Knows which stage each level is. Levels count from 0.</summary>
public interface IMatch3ProgressionService
{
    IStageConfig GetStage(int stageIndex);
    int GetNumberOfStages();
}

public sealed class Match3ProgressionService : IMatch3ProgressionService
{
    const string Path = "Match3/Configs/Match3Progression";

    readonly IStageConfig[] stages;

    public Match3ProgressionService()
    {
        stages = [.. Resources.Load<Match3StageProgression>(Path)?.Stages ?? []];
        if (stages.Length == 0) this.LogError("There are no stages at {0}", Path);
        new Match3ProgressionRemoteConfig(new Match3StageLoader()).ApplyRemoteValues(stages);
    }

    public IStageConfig GetStage(int stageIndex) => stages[stageIndex];
    public int GetNumberOfStages() => stages.Length;
}
