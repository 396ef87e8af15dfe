using Lunvik.Economy;
using Match3Base;

namespace Game.Tests.Economy;

public sealed class PlayerSegmentationTests : IDisposable
{
    readonly Player player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void LossesAreCountedForOneLevel()
    {
        var segmentation = new PlayerSegmentation();
        segmentation.ReportMatch3Win(12);
        for (int i = 0; i < 3; i++) segmentation.ReportMatch3Lose(12, GameOverType.OutOfMoves);
        segmentation.ReportMatch3Lose(12, GameOverType.GiveUp);
        segmentation.ReportPurchaseOfMoreMoves();
        player.Start();
        Assert.Equal((3, true), (segmentation.Match3LevelLoseCount, segmentation.OccurredPurchaseAfterLoss));

        // A level that nobody reported as reached: its first loss only moves the count there.
        segmentation.ReportMatch3Lose(15, GameOverType.BubbleScape);
        Assert.Equal((0, false, 15), (segmentation.Match3LevelLoseCount, segmentation.OccurredPurchaseAfterLoss, segmentation.LastMatch3LevelPlayed));
    }
}
