namespace Match3Base;

/// <summary>The turn loop, as far as others ask it.</summary>
public interface IMatch3Controller
{
    bool IsAllGoalsCompleted { get; }
    IMatch3GoalsController Match3GoalsController { get; }
    IStageConfig StageConfig { get; }
}
