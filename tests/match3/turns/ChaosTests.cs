namespace Match3.Tests.Turns;

public sealed class ChaosTests
{
    readonly World world = new();

    /// <summary>The program in tests/levels does the same for as long as wanted.</summary>
    [Theory]
    [InlineData(PowerUpMode.ColorlessSpecials)]
    [InlineData(PowerUpMode.ColoredSpecials)]
    public void NothingAPlayerDoesConfusesAMatch(PowerUpMode mode)
    {
        TestStage.Catalogue();
        Resources.Load<PowerUpModeConfig>("Match3/Configs/Match3PowerUpMode")!.PowerUpMode = mode;
        Assert.Empty(new Chaos(seed: 5).Play(Resources.LoadAll<StageConfig>("Match3/Configs/Stages"), 1500));
    }
}
