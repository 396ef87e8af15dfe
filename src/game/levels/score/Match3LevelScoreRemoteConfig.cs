using Match3Base;

namespace Lunvik.Levels;

public sealed class Match3LevelScoreRemoteConfigValues
{
    public bool LevelScoreToggle;

    /// <summary>The score for one star, two stars and so on, ascending.</summary>
    public int[] TierTriggers = [];

    /// <summary>Points for two special pieces together, by how the first and the second destroy.</summary>
    public Dictionary<string, Dictionary<string, int>> SpecialPiecesComboPoints = [];
}

public interface IMatch3LevelScoreRemoteConfig : ILevelScoreToggle
{
    int[] TierTriggers { get; }
    Dictionary<string, Dictionary<string, int>> SpecialPiecesComboPoints { get; }
}

/// <summary>Without a value from outside there is no score.</summary>
public sealed class Match3LevelScoreRemoteConfig(string remoteKey = LunvikConstants.MATCH3_LEVEL_SCORE_REMOTE_CONFIG)
    : RemoteConfigBase<Match3LevelScoreRemoteConfigValues>(remoteKey), IMatch3LevelScoreRemoteConfig
{
    public bool LevelScoreToggle => remoteValues is { LevelScoreToggle: true };
    public int[] TierTriggers => remoteValues?.TierTriggers ?? [];
    public Dictionary<string, Dictionary<string, int>> SpecialPiecesComboPoints => remoteValues?.SpecialPiecesComboPoints ?? [];
}
