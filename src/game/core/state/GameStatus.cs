using Lunvik.Core;
using Lunvik.House;
using Lunvik.Levels;

namespace Lunvik.Persistence;

/// <summary>All that the game knows of its player, loaded once at the start.</summary>
public sealed class GameStatus : POCOSingleton<GameStatus>
{
    // Nothing asks before the start has filled them.
    public ICreditsSystem CreditsSystem = null!;
    public IPlayerSystem PlayerSystem = null!;
    public ProgressionSystem ProgressionSystem = null!;
    public ITimerSystem TimerSystem = null!;
    public INarrativeSystem NarrativeSystem = null!;
    public ILivesSystem LivesSystem = null!;
    public IOnboardingSystem OnboardingSystem = null!;
    public ILocalNotificationController NotificationController = null!;

    public INotificationProvider? GetLivesNotificationProvider() => LivesSystem as INotificationProvider;
}
