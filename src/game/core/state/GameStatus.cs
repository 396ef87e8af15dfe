/*
 * Builds the player's systems and holds them for the rest of the game. Until Init has run, the
 * fields are null. Init hands earlier systems to the constructors of later ones, and calls Init on
 * progression, onboarding and settings only when all of the systems exist. Dispose lets go of the
 * lives before the credits they were built on; the credits system ends its subscription to
 * ZKApp.Credits there.
 */
using Lunvik.Analytics;
using Lunvik.Economy;
using Lunvik.General.Collection;
using Lunvik.House;
using Lunvik.Levels;

namespace Lunvik.Persistence;

/// <summary>All that the game knows of its player, loaded once at the start.</summary>
public sealed class GameStatus : POCOSingleton<GameStatus>, IDisposable
{
    // The start fills these before anybody asks for them.
    public ICreditsSystem CreditsSystem = null!;
    public IPlayerSystem PlayerSystem = null!;
    public ProgressionSystem ProgressionSystem = null!;
    public ITimerSystem TimerSystem = null!;
    public INarrativeSystem NarrativeSystem = null!;
    public ILivesSystem LivesSystem = null!;
    public IOnboardingSystem OnboardingSystem = null!;
    public SettingsPreferencesSystem SettingsPreferencesSystem = null!;
    public ILocalNotificationController NotificationController = null!;

    /// <summary>Each system may ask those that were made before it.</summary>
    public void Init()
    {
        // Also kept as the class, because UseInstantCredits isn't part of ICreditsSystem.
        var credits = new CreditsSystem(ZKApp.Credits);
        CreditsSystem = credits;
        PlayerSystem = new PlayerSystem();
        ProgressionSystem = new(CreditsSystem, ZKMachina.Instance);
        TimerSystem = new TimerSystem();
        NarrativeSystem = new NarrativeSystem();
        OnboardingSystem = new OnboardingSystem();
        LivesSystem = new LivesSystem(CreditsSystem, TimerSystem, ZKPlayerPrefs.Instance,
            Resources.Load<LivesSystemConfig>("LivesSystem/LivesSystemConfig") ?? new(), new EconomyRemoteConfig());
        // Waits until LivesSystem exists. It turns delivered minutes of endless lives into time,
        // which the constructor of CreditsSystem leaves alone: that one announces only HC and
        // Lives.
        credits.UseInstantCredits();
        NotificationController = new LocalNotificationController(new LunvikLocalNotificationSystem());
        // Takes the controller made just before; with the two lines swapped it would get null.
        SettingsPreferencesSystem = new(ZKPlayerPrefs.Instance, ZKApp.Audio, NotificationController);
        ProgressionSystem.Init();
        var analytics = GameServices.GetService<IGameAnalytics>()!;
        OnboardingSystem.Init(GameServices.GetService<IEventManager>()!, ZKPlayerPrefs.Instance, ZKMachina.Instance,
            analytics.OnboardingStarted(), analytics.OnboardingFinished(), new CollectionCatalogRemoteConfig().CatalogToggle);
        SettingsPreferencesSystem.Init();
    }

    /// <summary>
    /// Null before Init, and also when the lives system in use provides no notifications.
    /// </summary>
    public INotificationProvider? GetLivesNotificationProvider() => LivesSystem as INotificationProvider;

    /// <summary>For an application that starts again in the same process.</summary>
    public void Dispose()
    {
        (LivesSystem as IDisposable)?.Dispose();
        (CreditsSystem as IDisposable)?.Dispose();
    }
}
