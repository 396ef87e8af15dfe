namespace Match3Base;

/// <summary>Shows what a level's tutorial has to say.</summary>
public sealed class Match3TutorialController : Component
{
    Match3TutorialBox? tutorialBox;
    IEventManager? gameEvents;

    public required Template tutorialBoxPrefab { get; init; }

    /// <summary>Listens to the game's own bus.</summary>
    public void Follow(IEventManager gameEvents)
    {
        this.gameEvents = gameEvents;
        gameEvents.AddEventListener<SpotlightUIAgentEvent>(Show);
        gameEvents.AddEventListener<SpotlightDestroyEvent>(Hide);
        gameEvents.AddEventListener<SpotlightHideEvent>(Hide);
    }

    void Show(SpotlightUIAgentEvent step)
    {
        if (Localisation.Find(step.Id) is not { } text)
        {
            Log.Error($"Invalid locale! {step.Id}");
            Hide();
            return;
        }
        if (!tutorialBox.Exists()) tutorialBox = ZKApp.InstanceManager.InstantiateAs<Match3TutorialBox>(tutorialBoxPrefab, Object);
        tutorialBox!.SetTutorialText(text);
        tutorialBox.Show(showUpper: step.TextPosition == SpotlightTextPosition.UP);
    }

    void Hide(SpotlightDestroyEvent? signal) => Hide();
    void Hide(SpotlightHideEvent? signal) => Hide();

    void Hide()
    {
        if (tutorialBox.Exists()) tutorialBox.Hide();
    }

    protected override void OnDestroyed()
    {
        gameEvents?.RemoveEventListener<SpotlightUIAgentEvent>(Show);
        gameEvents?.RemoveEventListener<SpotlightDestroyEvent>(Hide);
        gameEvents?.RemoveEventListener<SpotlightHideEvent>(Hide);
    }
}
