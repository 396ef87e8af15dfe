using static Lunvik.House.OnboardingIntroSteps;

namespace Lunvik.House;

/// <summary>Keeps the step from which the introduction goes on after a restart.</summary>
public sealed class OnboardingPersistence(IPlayerPrefs playerPrefs)
{
    const string INTRO_KEY = "IntroStep";

    public OnboardingIntroSteps GetIntroStep()
    {
        EnumUtils.TryParseEnum(playerPrefs.Get(INTRO_KEY, nameof(INTRO_MAP_COMIC)), INTRO_MAP_COMIC, out var step);
        return step;
    }

    public void SetIntroStep(OnboardingIntroSteps step) => playerPrefs.Set(INTRO_KEY, step.ToString());
}
