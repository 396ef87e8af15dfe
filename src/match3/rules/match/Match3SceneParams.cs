using ZKMatch3Base;
using ZKQuorl.Flow;

namespace Match3Base;

/// <summary>Which level to play, and with what.</summary>
public sealed class Match3SceneParams : ZKMachinaLoadSceneParams
{
    public Match3SceneParams() => (SceneName, MinimumLoadTime) = ("Match3", 0);

    public required IStageConfig Stage { get; init; }

    /// <summary>The number the player sees.</summary>
    public int StageIndex { get; init; }

    public Match3Context Context { get; init; } = new Match3ContextBuilder().Build();
    public List<Match3StageBoosters> PreGameBoosters { get; init; } = [];

    /// <summary>Leads to where the player came from, when the level can't be built.</summary>
    public Action GoBack { get; init; } = static () => ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.Match3ReturnFromMatch3);
}
