/*
 * Tests ZKTimer and its stopwatches by stepping a world in quarter seconds and noting the frame
 * numbers in which actions run. A timer adds up time in each frame and finds in the following
 * frame that it is due, so one second fires in frame 5, not 4.
 */
using ZKQuorl;

namespace Framework.Tests;

public class TimerTests
{
    // Four of these make exactly one second.
    const float Quarter = .25f;

    readonly World world = new();
    readonly List<int> fired = [];

    void Note() => fired.Add(Time.Frame);

    void Frames(int count)
    {
        for (int i = 0; i < count; i++) world.Frame(Quarter);
    }

    /// <summary>
    /// Repetitions count the calls: 0 never fires and -1 goes on without end, so that case alone is
    /// still active after 15 frames. A delay of zero fires in each frame from the first.
    /// </summary>
    [Theory]
    [InlineData(1, 1, new[] { 5 })]
    [InlineData(1, 2, new[] { 5, 9 })]
    [InlineData(0, 1, new[] { 1 })]
    [InlineData(0, 3, new[] { 1, 2, 3 })]
    [InlineData(.5f, 0, new int[0])]
    [InlineData(1, -1, new[] { 5, 9, 13 })]
    public void A_delay_counts_once_a_frame_and_looks_in_the_next(float seconds, int repetitions, int[] frames)
    {
        // Game time stands still, yet the delays must run on.
        Time.Scale = 0;
        var delay = ZKTimer.RunWithDelay(seconds, Note, repetitions);
        Frames(15);

        Assert.Equal(frames, fired);
        Assert.Equal(repetitions == -1, delay.IsActive);
    }

    [Fact]
    public void A_timer_waits_to_be_started_and_can_be_paused_reset_and_stopped()
    {
        var timer = (ZKStopWatch)ZKTimer.Instance.CreateTimer(1, Note);
        Frames(6);
        Assert.Empty(fired);

        timer.Start();
        Frames(2);
        timer.Pause();
        Frames(10);
        Assert.Equal(.5f, timer.RemainingTime);
        timer.Resume();
        timer.Reset();
        Frames(4);
        Assert.Empty(fired);
        Frames(1);
        // 6 + 2 + 10 = 18 frames have passed at the reset, which restores the full second. Frames
        // 19 to 22 use it up and 23 fires.
        Assert.Equal([23], fired);

        timer.Stop();
        Frames(9);
        Assert.Single(fired);
    }

    [Fact]
    public void An_action_that_stops_its_own_timer_is_not_called_again()
    {
        ZKStopWatch? timer = null;
        // The lambda reads the variable when it runs in a later frame, after the assignment.
        timer = ZKTimer.RunWithDelay(0, () => { Note(); timer!.Stop(); }, -1);
        Frames(3);
        Assert.Single(fired);
    }

    [Fact]
    public void A_condition_is_waited_for_until_time_is_over()
    {
        bool holds = false;
        ZKTimer.RunWhenCondition(() => true, Note);
        // The negative numbers mark which wait has ended, as frame numbers are positive. A timeout
        // also runs the action, though its condition never held.
        ZKTimer.RunWhenConditionOrTimeout(() => holds, () => fired.Add(-1), 60);
        ZKTimer.RunWhenConditionOrTimeout(() => false, () => fired.Add(-2), 1);
        Assert.Empty(fired);

        Frames(3);
        Assert.Equal([1], fired);
        holds = true;
        Frames(1);
        Assert.Equal([1, -1], fired);
        Frames(3);
        Assert.Equal([1, -1, -2], fired);
    }
}
