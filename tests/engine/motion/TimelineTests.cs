namespace Engine.Tests;

public class TimelineTests
{
    readonly World world = new();
    readonly List<string> log = [];

    sealed class Note(List<string> log, string name) : TimelineClip
    {
        public Action<Timeline>? Entered { get; init; }

        protected override void OnEntered(Timeline line)
        {
            log.Add($"+{name} {Time.Frame}");
            Entered?.Invoke(line);
        }

        protected override void OnLeft(Timeline line) => log.Add($"-{name} {Time.Frame}");
    }

    sealed class Hand : TimelineClip
    {
        public float Seconds { get; private set; }
        protected override void OnMoved(Timeline line, float seconds) => Seconds = seconds;
    }

    Timeline Line(TimelineEnd end, params TimelineClip[] clips)
    {
        var line = new Timeline { AtEnd = end, Tracks = [new ClipTimelineTrack(clips)] };
        new SceneObject("line") { line }.Live();
        return line;
    }

    void Run(int tenths)
    {
        for (int i = 0; i < tenths; i++) world.Frame(.1f);
    }

    [Fact]
    public void ClipsComeAndGoAndTheEndIsHeldExactly()
    {
        var hand = new Hand { Start = .1, Length = .2 };
        var line = Line(TimelineEnd.Hold,
            new Note(log, "a") { Length = .2 }, new Note(log, "short") { Start = .25, Length = .01 }, hand);
        Run(3);
        Assert.Equal(.1, hand.Seconds, 1e-4);
        Run(7);
        Assert.Equal(line.Duration, line.Time);
        Assert.Equal(.2, hand.Seconds, 1e-4);
        Assert.Equal(["+a 1", "-a 3", "+short 4", "-short 4"], log);
    }

    [Fact]
    public void TimeStandsStillWhenSpeedOrPauseSaySo()
    {
        var line = Line(TimelineEnd.Loop, new Note(log, "wait") { Start = .1, Length = .1, Entered = l => l.IsPaused = true });
        Run(5);
        Assert.Equal(.1, line.Time, 1e-6);
        line.Speed = 0;
        line.IsPaused = false;
        Run(5);
        Assert.Equal(.1, line.Time, 1e-6);
        line.Speed = 1;
        Run(3);
        Assert.Equal(["+wait 2", "-wait 11", "+wait 12"], log);
    }
}
