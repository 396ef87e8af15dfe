namespace Match3Base;

/// <summary>For the popups before a level and after a lost one.</summary>
public sealed class PreGamePopupParams : Asset
{
    public required IStageConfig StageConfig { get; init; }
    public required int StageIndex { get; init; }
    public required Match3Context Match3Context { get; init; }

    /// <summary>Explains the boosters, where they are new.</summary>
    public PreGamePopupTutorial? PregameTutorial { get; init; }
}

/// <summary>For the offer to a player whose moves are spent. The popup calls back with the answer.</summary>
public sealed class OutOfMovesScreenParams : Asset
{
    public required IMatch3Statistics Match3Statistics { get; init; }
    public required OutOfMovesBonusItem CurrentBonus { get; init; }
    public bool IsSpecialOffer { get; init; }
    public float DiscountPercentage { get; init; } = .5f;
    public required Action<OutOfMovesBonusItem> Accepted { get; init; }
    public required Action Declined { get; init; }

    /// <summary>For the shop, to which it leads whoever can't pay.</summary>
    public Asset? Shop { get; init; }

    public int OfferFinalCost => IsSpecialOffer ? (int)MathF.Floor(DiscountPercentage * CurrentBonus.Cost) : CurrentBonus.Cost;
}

/// <summary>For the results of a level that was won.</summary>
public sealed class PostBonusParams : Asset
{
    public const int NoScore = -1;

    public required int totalEarnings { get; init; }

    /// <summary>The parts of it that the level itself paid, and that came on top because it was hard.</summary>
    public int StageReward { get; init; }
    public int HardReward { get; init; }

    /// <summary>The level that was won, counted from 0.</summary>
    public int Match3Level { get; init; }

    /// <summary>The stars that special pieces earned together.</summary>
    public int LevelScore { get; init; } = NoScore;

    public List<MatchReward> Rewards { get; init; } = [];
}

public readonly record struct MatchReward(ZKCreditType CreditType, int Amount);
