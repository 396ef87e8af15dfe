/*
 * Follows a swap for 120 frames and gives the trace as the message of Assert.Fail. The A moved
 * down completes row 2, whose first cell is the one watched.
 */
namespace Match3.Tests;

public sealed class SwapTests
{
    readonly World world = new();

    [Fact]
    public void Trace()
    {
        var match = new VisibleMatch(TestStage.Draw("""
            ABCDE
            DEABC
            AABDE
            BCDEA
            """));
        Assert.True(match.Settle());
        match.Swap(2, 1, Direction.Down);
        var log = new List<string>();
        string before = "";
        for (int i = 0; i < 120; i++)
        {
            match.Frames(1);
            var p = match.View.GetVisualPiece(0, 2, 1);
            string now = $"{match.Animations.Get<StateMachine>()!.Current} {p?.id} {p?.Get<StateMachine>()?.Current}";
            // A line is added only when something changes, and the assignment inside the text
            // remembers it.
            if (now != before) log.Add($"{i}: {before = now}");
        }
        Assert.Fail(string.Join('\n', log));
    }
}
