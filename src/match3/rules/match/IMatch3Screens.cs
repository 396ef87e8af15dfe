namespace Match3Base;

/// <summary>The screens and sounds around a level, by their names. Without them a level goes on by itself.</summary>
public interface IMatch3Screens
{
    void Dispatch(string trigger, object? parameters = null);

    /// <summary>Waits until the level is in front and nothing else is on its way.</summary>
    void Schedule(string trigger, object? parameters = null);

    /// <summary>Once, the next time the state is entered.</summary>
    void WhenEntered(string state, Action entered);
    void WhenLeft(string state, Action left);

    void PlaySound(string name);
}

/// <summary>For the popups before a level and after a lost one.</summary>
public sealed record PreGamePopupParams(IStageConfig StageConfig, int StageIndex, Match3Context Match3Context);

/// <summary>For the offer to a player whose moves are spent. The popup calls back with the answer.</summary>
public sealed class OutOfMovesScreenParams
{
    public required IMatch3Statistics Match3Statistics { get; init; }
    public required OutOfMovesBonusItem CurrentBonus { get; init; }
    public bool IsSpecialOffer { get; init; }
    public float DiscountPercentage { get; init; } = .5f;
    public Action<OutOfMovesBonusItem>? Accepted { get; init; }
    public Action? Declined { get; init; }

    public int OfferFinalCost => IsSpecialOffer ? (int)MathF.Floor(DiscountPercentage * CurrentBonus.Cost) : CurrentBonus.Cost;
}

/// <summary>For the results of a level that was won.</summary>
public sealed record PostBonusParams(int totalEarnings);
