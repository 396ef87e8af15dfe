/*
 * Checks that the two reward pools of the remote config replace the game's own just when both are
 * usable, and that the result is kept.
 */
using Lunvik.General.Collection;

namespace Game.Tests.Catalogue;

public sealed class SetRewardTests : IDisposable
{
    const string Some = """[ { "Type": 1, "Amount": 7 }, { "Type": 0, "Amount": 8 } ]""";

    readonly Player player = new();

    public void Dispose() => player.Dispose();

    /// <summary>
    /// An empty pool, or one with type 77, spoils the good one beside it as well.
    /// </summary>
    [Theory]
    [InlineData(Some, Some, true)]
    [InlineData(Some, "[]", false)]
    [InlineData("[]", Some, false)]
    [InlineData(Some, """[ { "Type": 77, "Amount": 8 } ]""", false)]
    public void PoolsFromOutsideCountOnlyTogether(string usual, string premium, bool taken)
    {
        player.Remote.Values["CollectionCatalogRemoteConfig"] = $$"""{ "DefaultSetRewardPool": {{usual}}, "PremiumSetRewardPool": {{premium}} }""";
        var rewards = DecorationSetRewardConfig.Instance!;
        Assert.Equal(taken, rewards.DefaultSetRewardPool.Select(r => r.Amount).SequenceEqual([7, 8]));
        Assert.Equal(taken, rewards.PremiumSetRewardPool.Select(r => r.Amount).SequenceEqual([7, 8]));
        Assert.NotEmpty(rewards.DefaultSetRewardPool);

        // The config was built at the first access, so clearing the value no longer changes it.
        player.Remote.Values.Clear();
        Assert.Same(rewards, DecorationSetRewardConfig.Instance);
    }
}
