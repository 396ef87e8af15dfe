namespace Lunvik.House;

/// <summary>A glove taps on the first decoration that a new player can have, until one is chosen.</summary>
public sealed class HandOnboardingControl : Component
{
    const float TapSeconds = .16f, PauseSeconds = .7f, Pressed = .86f;

    readonly IEventManager eventManager = GameServices.GetService<IEventManager>()!;

    /// <summary>Only in the first catalogue of all.</summary>
    public static void ShowOn(SceneObject card)
    {
        if (GameStatus.Instance.OnboardingSystem.GetCurrentIntroStep() == OnboardingIntroSteps.INTRO_PRESENT_CATALOG) ZKApp.InstanceManager.Instantiate(Template.At("Catalogue/Hand")!, card);
    }

    protected override void OnCreated() => eventManager.AddEventListener<CatalogDragEvent>(OnCatalogDrag);
    protected override void OnDestroyed() => eventManager.RemoveEventListener<CatalogDragEvent>(OnCatalogDrag);

    protected override void OnStarted() =>
        Sequence.Of(Object.ScaleTo(Pressed, TapSeconds), Object.ScaleTo(1, TapSeconds)).Append(PauseSeconds).For(Object).Unscaled().Forever().Play();

    void OnCatalogDrag(CatalogDragEvent? choice) => ZKApp.InstanceManager.Destroy(Object);

    [Template("Catalogue/Hand")]
    static SceneObject Build() => Kit.Picture("icons/glove", 150).Hold(Anchor.Middle, 50, -70).With(_ => new HandOnboardingControl());
}
