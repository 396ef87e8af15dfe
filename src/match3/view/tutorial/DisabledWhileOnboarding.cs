namespace Match3Base;

/// <summary>A button that does nothing while the player is shown something else.</summary>
public sealed class DisabledWhileOnboarding : Component
{
    IEventManager? gameEvents;

    /// <summary>Listens to the game's own bus.</summary>
    public void Follow(IEventManager gameEvents)
    {
        this.gameEvents = gameEvents;
        gameEvents.AddEventListener<SpotlightUIAgentEvent>(TurnOff);
        gameEvents.AddEventListener<SpotlightDestroyEvent>(TurnOn);
    }

    void TurnOff(SpotlightUIAgentEvent step) => Get<Button>()!.Enabled = false;
    void TurnOn(SpotlightDestroyEvent? signal) => Get<Button>()!.Enabled = true;

    protected override void OnDestroyed()
    {
        gameEvents?.RemoveEventListener<SpotlightUIAgentEvent>(TurnOff);
        gameEvents?.RemoveEventListener<SpotlightDestroyEvent>(TurnOn);
    }
}
