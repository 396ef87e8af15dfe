namespace Match3.Tests.Turns;

public sealed class ChaosTests
{
    readonly World world = new();

    /// <summary>The program in tests/levels does the same for as long as wanted.</summary>
    [Fact]
    public void NothingAPlayerDoesConfusesAMatch()
    {
        TestStage.Catalogue();
        Assert.Empty(new Chaos(seed: 5).Play(Resources.LoadAll<StageConfig>("Match3/Configs/Stages"), 1500));
    }
}
