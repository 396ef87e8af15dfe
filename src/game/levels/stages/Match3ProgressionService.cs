using Match3Base;

namespace Lunvik.Levels;

/// <summary>Knows which stage each level is. Levels count from 0.</summary>
public interface IMatch3ProgressionService
{
    IStageConfig GetStage(int stageIndex);
    int GetNumberOfStages();
}

/// <summary>The stages of the game, in the order in which they are played. Others may wait in their folder.</summary>
public sealed class Match3StageProgression : Asset
{
    public List<StageConfig> Stages = [];
}

public sealed class Match3ProgressionService : IMatch3ProgressionService
{
    const string ListPath = "Match3/Configs/Match3Progression";

    // A copy of the list: what is replaced in it must not outlive this service.
    readonly IStageConfig[] stages = [.. Resources.Load<Match3StageProgression>(ListPath)?.Stages ?? []];

    public Match3ProgressionService()
    {
        if (stages.Length == 0) this.LogError("There are no stages in {0}", ListPath);
        new Match3ProgressionRemoteConfig(new Match3StageLoader()).ApplyRemoteValues(stages);
    }

    public IStageConfig GetStage(int stageIndex) => stages[stageIndex];
    public int GetNumberOfStages() => stages.Length;
}
