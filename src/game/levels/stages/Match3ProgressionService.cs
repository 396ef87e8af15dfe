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
    const string Folder = "Match3/Configs/Stages";

    // Their numbers say their order.
    readonly IStageConfig[] stages = [.. Resources.LoadAll<StageConfig>(Folder).OrderBy(s => s.Id)];

    public Match3ProgressionService()
    {
        if (stages.Length == 0) this.LogError("There are no stages in {0}", Folder);
        new Match3ProgressionRemoteConfig(new Match3StageLoader()).ApplyRemoteValues(stages);
    }

    public IStageConfig GetStage(int stageIndex) => stages[stageIndex];
    public int GetNumberOfStages() => stages.Length;
}
