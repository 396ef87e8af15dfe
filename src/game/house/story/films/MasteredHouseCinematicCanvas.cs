namespace Lunvik.House;

/// <summary>Says which house the film shows, and whether as it was or as it is.</summary>
public sealed class MasteredHouseCinematicCanvas : Component
{
    readonly IEventManager eventManager = GameServices.GetService<IEventManager>()!;

    public required LocalisedText roomText { get; init; }
    public required LocalisedText beforeAfterText { get; init; }

    protected override void OnCreated() => eventManager.AddEventListener<UpdateTextEvent>(UpdateTerm);
    protected override void OnDestroyed() => eventManager.RemoveEventListener<UpdateTextEvent>(UpdateTerm);

    void UpdateTerm(UpdateTextEvent? change)
    {
        if (change is null) return;
        roomText.Term = change.term;
        beforeAfterText.Term = change.type == BeforeAfterEnum.BEFORE ? "house_before_title" : "house_after_title";
    }
}
