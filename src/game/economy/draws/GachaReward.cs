using Match3Base;
using Match3Base.Events;

namespace Lunvik.Economy;

/// <summary>What the wheel can bring. All but the last are credits of the same number.</summary>
public enum GachaRewardType
{
    HC, SC, InRemoveEqual, InRemoveSingle, InRemoveCross, PreRowColumn, PreDoubleArea2, PreArea2RemoveEqual, Lives, MoreMoves = 100,
}

/// <summary>A prize of the wheel. It can be taken once; a copy can be taken again.</summary>
public sealed class GachaReward
{
    public const string CREDIT_REWARD_SOURCE = "gacha_reward";

    bool isConsumed;
    GachaRewardConfig? config;

    public GachaRewardType Type;
    public int Amount;

    [ZKSerializeIgnore]
    public GachaRewardConfig? Config => config ??= GachaRewardConfig.GetConfig(Type);

    bool IsCredit => Type is >= GachaRewardType.HC and <= GachaRewardType.Lives;

    public GachaReward Clone() => new() { Type = Type, Amount = Amount, config = config };

    /// <summary>Null for more moves: they only exist in a level that runs.</summary>
    public RewardBase? ToRewardBase()
    {
        if (!IsCredit)
        {
            string problem = Type == GachaRewardType.MoreMoves ? "cannot be converted to RewardBase" : "is not expected";
            ZKDebug.LogError($"[GachaReward:ToRewardBase()] -> Reward of type {Type} {problem}.");
            return null;
        }
        return RewardBase.Of(ToCreditType(Type), Amount);
    }

    public void ConsumeReward()
    {
        if (isConsumed) return;
        if (IsCredit) ZKApp.Credits.AddCredits(ToCreditType(Type).ToString(), Amount, CREDIT_REWARD_SOURCE);
        else if (Type == GachaRewardType.MoreMoves) GoOn();
        else
        {
            ZKDebug.LogError($"[GachaReward:ConsumeReward()] -> Reward of type {Type} is not expected.");
            return;
        }
        isConsumed = true;
    }

    void GoOn() => Match3Services.Instance.GetService<IEventManager>()?.DispatchEvent(new ActivateEndGameBoosterEvent
    {
        OutOfMovesBonus = new() { Cost = 0, CostType = ZKCreditType.SC, MoreMovesToGive = Amount },
    });

    public static ZKCreditType ToCreditType(GachaRewardType rewardType)
    {
        if (rewardType is >= GachaRewardType.HC and <= GachaRewardType.Lives) return (ZKCreditType)rewardType;
        ZKDebug.LogError($"[GachaReward:ToCreditType()] -> Cannot convert {rewardType} to ZKCredits.");
        throw new ArgumentOutOfRangeException(nameof(rewardType));
    }

    public static GachaRewardType ToGachaRewardType(ZKCreditType zkCreditType)
    {
        if (Enum.IsDefined((GachaRewardType)zkCreditType)) return (GachaRewardType)zkCreditType;
        ZKDebug.LogError($"[GachaReward:ToGachaRewardType()] -> Cannot convert {zkCreditType} to GachaRewardType.");
        throw new ArgumentOutOfRangeException(nameof(zkCreditType));
    }
}
