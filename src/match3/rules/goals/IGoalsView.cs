using System.Numerics;

namespace Match3Base;

/// <summary>The goals on the screen, as far as the rules speak of them.</summary>
public interface IGoalsView
{
    void Init(IMatch3Statistics statistics, Match3GoalsController goals, IBonus bonus);
    Vector3 GetGoalsUIPosition(int pieceId);
    Component? GetGoalsUI(int pieceId);
    Vector3 GetCoinUIPosition();
    void IncreaseCoinCollectGoal(int amount);
    bool ShouldCollectGoal(int pieceId);
}
