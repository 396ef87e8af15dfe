using ZKQuorl.Services;

namespace ZKQuorl;

/// <summary>What the game gives to the framework.</summary>
public sealed record ZKArguments
{
    /// <summary>Loaded when everything has started; without a name it is the scene with number 1.</summary>
    public string? GameFirstScene { get; set; }
    public IFixturesProvider? GameFixturesProvider { get; set; }
    public IGameSaveManager? GameSaveManager { get; set; }
    public IPlayerAudioConfigProvider? PlayerAudioConfigProvider { get; set; }
    /// <summary>Asks the player for consent. Without one nobody does.</summary>
    public IUserConsentSolver? UserConsentSolver { get; set; }
}
