namespace Match3Base;

/// <summary>What a player does in one step of a level's tutorial.</summary>
public sealed class Match3SpotlightStatistics(string stageId, int stepId) : IMatch3SpotlightStatistics
{
    double initialDisplayTime, finalDisplayTime;
    int numberOfInteractions;
    bool usedSuggestedBooster;

    static double Now => Time.Total * 1000;

    public void StartSpotlightDisplayCounter() => initialDisplayTime = Now;
    public void StopSpotlightDisplayCounter() => finalDisplayTime = Now;
    public double GetMillisecondsDisplayed() => finalDisplayTime - initialDisplayTime;
    public int GetStepId() => stepId;
    public string GetStageId() => stageId;
    public void IncreaseInteractionsCounter() => numberOfInteractions++;
    public int GetInteractionsNumber() => numberOfInteractions;
    public void ResetInteractions() => numberOfInteractions = 0;
    public void RegisterSuggestedBoosterUsage() => usedSuggestedBooster = true;
    public bool GetUsedSuggestedBooster() => usedSuggestedBooster;
}

/// <summary>Counts how often the player touches the screen during a step. A pull that swaps is over before the finger is lifted.</summary>
public sealed class SpotlightTouchCounter : Component
{
    Match3SpotlightStatistics? spotlightStatistics;

    public void Init(Match3SpotlightStatistics statistics) => spotlightStatistics = statistics;

    protected override void OnUpdate()
    {
        if (Touches.All is [{ IsOver: true }, ..]) spotlightStatistics?.IncreaseInteractionsCounter();
    }
}
