namespace Match3Base;

/// <summary>How many pieces a goal still wants; a tick when it has them.</summary>
public sealed class CollectGoalUI : CollectUI
{
    const float BumpSeconds = .24f, BumpSize = .15f;

    bool feedbackRunning;

    public required SceneObject completeIcon { get; init; }

    /// <summary>The ring that is seen when a piece lands.</summary>
    public Template? collectFx { get; init; }

    public bool completed { get; private set; }

    public void UpdateUI(CollectGoalState state, Sprite? sprite)
    {
        UpdateUI(state.StillShown, sprite);
        bool wasCompleted = completed;
        // Roses grow: a goal that was reached may ask for more.
        completed = completeIcon.Active = state.StillShown == 0;
        text.Object.Active = !completed;
        if (completed && !wasCompleted) ZKApp.Audio.PlaySound("sfx_ingame_objective_completed");
    }

    public void PlayCollectAnimation()
    {
        if (feedbackRunning) return;
        feedbackRunning = true;
        if (collectFx is not null) ZKApp.InstanceManager.Instantiate(collectFx, Object);
        Object.PunchScale(new(BumpSize * Object.LocalScale.X), BumpSeconds, 1).OnComplete(() => feedbackRunning = false).Play();
    }
}
