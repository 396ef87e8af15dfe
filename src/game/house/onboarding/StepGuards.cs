namespace Lunvik.House;

/// <summary>Isn't there for a player who hasn't come to this step. It looks once, when it appears.</summary>
public sealed class OnboardingShowOrHide : Component
{
    public required OnboardingIntroSteps stepCondition { get; init; }

    protected override void OnStarted() => Object.Active = GameStatus.Instance.OnboardingSystem.GetCurrentIntroStep() >= stepCondition;
}

/// <summary>Can't be touched until the introduction has passed this step: it would lead away from what is shown.</summary>
public sealed class DisabledWhileSideloopOnboarding : Component
{
    readonly IEventManager eventManager = GameServices.GetService<IEventManager>()!;

    public required OnboardingIntroSteps DisabledUnderStep { get; init; }

    protected override void OnCreated()
    {
        Follow(GameStatus.Instance.OnboardingSystem.GetCurrentIntroStep());
        eventManager.AddEventListener<OnboardingProgressEvent>(OnOnboardingProgress);
    }

    protected override void OnDestroyed() => eventManager.RemoveEventListener<OnboardingProgressEvent>(OnOnboardingProgress);

    void OnOnboardingProgress(OnboardingProgressEvent? progress) => Follow(progress!.CurrentStep);

    void Follow(OnboardingIntroSteps step) => Get<Graphic>()!.TakesTouches = step > DisabledUnderStep;
}
