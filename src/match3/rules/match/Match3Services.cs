namespace Match3Base;

/// <summary>Services of the match that runs: its event bus, its analytics, the catalogue of pieces.</summary>
public sealed class Match3Services : ServiceLocator
{
    static readonly PerWorld<Match3Services> services = new(() => new());

    public static Match3Services Instance => services.Value;
}

/// <summary>Whether the uses of special pieces count for a score.</summary>
public interface ILevelScoreToggle
{
    bool LevelScoreToggle { get; }
}
