namespace Lunvik.Economy;

/// <summary>Rewards that are given and shown together.</summary>
public class RewardBundle : Asset
{
    public List<RewardBase> Rewards = [];
}
