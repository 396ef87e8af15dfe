using ZKQuorl;
using ZKQuorl.Services;

namespace Lunvik.Start;

/// <summary>The first thing there is: it starts the framework and hands it what is the game's own.</summary>
public sealed class GameInitialization : ZKSingleton<GameInitialization>
{
    protected override void OnStarted() => ZKApp.Initialize(
        new()
        {
            GameFixturesProvider = new GameFixtures(),
            GameSaveManager = new LunvikGameInformation(),
            PlayerAudioConfigProvider = new AudioSwitches(),
        },
        Template.At("Splash"), CreateModules);

    static void CreateModules() { }

    [Scene("Start", 0)]
    static IEnumerable<SceneObject> First() => [new("Camera") { new Camera() }, new("GameInitialization") { new GameInitialization() }];
}

/// <summary>No stored data has grown old yet.</summary>
sealed class GameFixtures : IFixturesProvider
{
    public int TargetVersion => 0;
    public Dictionary<int, Action> GetFixturesByVersion() => [];
}

/// <summary>Everything is heard until the player's settings say otherwise.</summary>
sealed class AudioSwitches : IPlayerAudioConfigProvider
{
    public bool IsSoundFXEnabled => true;
    public bool IsMusicEnabled => true;
}
