using Match3Base;
using Match3Base.Events;

namespace Lunvik.Levels;

/// <summary>The player has reached this many stars, or reached them again.</summary>
public sealed class Match3ScoreTierChangeEvent : ZKEvent
{
    public int CurrentTier { get; init; }
}

/// <summary>Gives points for special pieces used together, and stars for points.</summary>
public sealed class Match3ScoreBarController : IDisposable
{
    readonly IEventManager eventManager = GameServices.GetService<IEventManager>()!;
    readonly Match3LevelScoreRemoteConfig values = new();
    readonly int maxScore = 1;
    readonly IMatch3System match3System;
    // A won level leads on to the next before its last points are counted.
    readonly int position;
    int score, currentTier;
    int? savedTier;

    /// <summary>Tells the score as a part of what the last star needs, which may be more than 1, and the score itself.</summary>
    public event Action<float, float>? OnUpdate;

    public Match3ScoreBarController(IMatch3System match3System)
    {
        this.match3System = match3System;
        position = match3System.GetMatch3Level() + 1;
        eventManager.AddEventListener<ActivateSpecialPiecesComboEvent>(Score);
        if (values.TierTriggers is [.., var last]) maxScore = last;
        else this.LogError("Match3ScoreBarController: Tier Triggers is empty");
    }

    public void Dispose() => eventManager.RemoveEventListener<ActivateSpecialPiecesComboEvent>(Score);

    void Score(ActivateSpecialPiecesComboEvent? combination)
    {
        if (combination is null) return;
        score += PointsFor(NameOf(combination.DestroyMethod1), NameOf(combination.DestroyMethod2));
        OnUpdate?.Invoke((float)score / maxScore, score);
        int tier = Array.FindLastIndex(values.TierTriggers, t => score >= t) + 1;
        if (tier < currentTier) return;
        currentTier = tier;
        eventManager.DispatchEvent(new Match3ScoreTierChangeEvent { CurrentTier = tier });
        RegisterCurrentTier(tier);
    }

    int PointsFor(string first, string second) => values.SpecialPiecesComboPoints.GetValueOrDefault(first)?.GetValueOrDefault(second) ?? 0;

    static string NameOf(DestroyMethod method) => (method == DestroyMethod.Column ? DestroyMethod.Row : method).ToString();

    // Dozens of combinations may follow each other at a level's end.
    void RegisterCurrentTier(int currentTier)
    {
        if (currentTier == savedTier) return;
        savedTier = currentTier;
        var row = match3System.GetMatch3Dao(position) ?? new() { StagePosition = position, NumberOfAttempts = 1 };
        row.LevelScoreTier = currentTier;
        match3System.InsertMatch3Dao(row);
    }
}
