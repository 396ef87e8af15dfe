namespace Match3Base;

/// <summary>How many pieces a goal still wants; a tick when it has them.</summary>
public sealed class CollectGoalUI : CollectUI
{
    const float BumpSeconds = .24f, BumpSize = .15f;

    bool feedbackRunning;

    public required SceneObject completeIcon { get; init; }

    /// <summary>Seen when a piece lands.</summary>
    public Template? collectFx { get; init; }

    public bool completed { get; private set; }

    public void UpdateUI(CollectGoalState state, Sprite? sprite)
    {
        if (completed) return;
        UpdateUI(state.Goal - state.Collected, sprite);
        if (!state.IsReached) return;
        (completed, completeIcon.Active, text.Object.Active) = (true, true, false);
        Surroundings.PlaySound("sfx_ingame_objective_completed");
    }

    /// <summary>Counts a piece as it lands: the rules have counted it long before.</summary>
    public void IncrementGoalCount() => text.Value = "{0}".FormatInvariant(Math.Max(int.Parse(text.Value) - 1, 0));

    public void PlayCollectAnimation()
    {
        if (feedbackRunning) return;
        feedbackRunning = true;
        if (collectFx is not null) ZKApp.InstanceManager.Instantiate(collectFx, Object);
        Object.PunchScale(new(BumpSize * Object.LocalScale.X), BumpSeconds, 1).OnComplete(() => feedbackRunning = false).Play();
    }
}
