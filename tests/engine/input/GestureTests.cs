namespace Engine.Tests.Input;

public class GestureTests
{
    readonly Player player = new();
    readonly List<string> log = [];

    [Theory]
    [InlineData(9, .1f, true)]
    [InlineData(11, .1f, false)]
    [InlineData(0, .5f, false)]
    public void A_tap_stays_where_it_is_and_is_short(float wanders, float seconds, bool counts)
    {
        bool tapped = false;
        player.Add(new TapGesture { Everywhere = true }, 0, 0, 0, 0).Tapped += _ => tapped = true;
        player.Down(0, 0).Frame().Move(wanders, 0).Frame(seconds).Move(0, 0).Up(0, 0).Frame();
        Assert.Equal(counts, tapped);
    }

    [Fact]
    public void Two_taps_are_a_double_tap_when_they_are_shorter_than_a_frame_or_leisurely()
    {
        var twice = player.Add(TapGesture.Double(), 0, 0, 0, 0);
        player.Add(new Image(), 0, 0, 100, 100, twice.Object);
        twice.Tapped += _ => log.Add("twice");
        player.Tap(0, 0).Tap(15, 0);
        player.Frame(.6f).Tap(0, 0).Frame(.45f).Down(0, 0).Frame(.2f).Up(0, 0).Frame();
        player.Tap(0, 0).Frame(.6f).Tap(0, 0);
        player.Frame(.6f).Tap(0, 0).Tap(30, 0);
        Assert.Equal(["twice", "twice"], log);
    }

    [Fact]
    public void Wheel_right_button_and_two_fingers_feed_the_same_gesture()
    {
        List<Pinch> seen = [];
        player.Add(new PinchGesture(), 0, 0, 0, 0).Changed += seen.Add;
        player.Wheel(0, 0, 1).Frame();
        Assert.Equal((2, 1.1f), (seen[0].Touches, seen[0].Scale));

        seen.Clear();
        player.Down(0, 0, InputEvent.RightButton).Frame().Move(40, 0).Frame().Up(40, 0, InputEvent.RightButton).Frame();
        Assert.Equal([PinchState.Began, PinchState.Changed, PinchState.Ended], seen.Select(p => p.State));
        Assert.Equal((2, 10f), (seen[1].Touches, seen[1].Turn));

        seen.Clear();
        player.Down(-100, 0, 1).Down(100, 0, 2).Frame().Move(0, 200, 2).Move(0, -200, 1).Frame();
        var pinch = seen[^1];
        Assert.Equal((2, PinchState.Changed), (pinch.Touches, pinch.State));
        Assert.Equal(2, pinch.Scale, .001f);
        Assert.Equal(90, pinch.Turn, .001f);
    }

    [Fact]
    public void Switching_touches_off_cancels_them_and_widgets_go_on()
    {
        var pull = player.Add(new PinchGesture(), 0, 0, 0, 0);
        pull.Changed += p => log.Add(p.State.ToString());
        player.Add(new Button(), 500, 0, 50, 50).Clicked += () => log.Add("button");
        player.Down(0, 0).Frame().Move(50, 0).Frame().Move(60, 0).Frame();
        Assert.Equal(1, Touches.Count);
        Touches.Enabled = false;
        Assert.Equal(0, Touches.Count);
        player.Move(90, 0).Up(90, 0).Frame().Tap(0, 0).Tap(500, 0);
        Assert.Equal(["Began", "Changed", "Changed", "Ended", "button"], log);

        Touches.Enabled = true;
        log.Clear();
        player.Down(500, 0).Move(600, 0).Frame().Move(700, 0).Frame();
        Assert.Empty(log);
    }

    [Fact]
    public void A_piece_in_the_scene_follows_the_finger_unless_a_widget_lies_above_it()
    {
        new SceneObject("Camera") { new Camera { HalfHeight = 5.4f } }.Live();
        SceneObject Piece(string name, float x, float depth)
        {
            var drag = new DragGesture();
            var piece = new SceneObject(name) { new BoxCollider(), drag }.Live();
            piece.LocalPosition = new(x, 0, depth);
            drag.Moved += () => piece.Position += drag.Delta;
            drag.Completed += () => log.Add(name + " let go");
            // A swipe that counts ends the touch while it still reports.
            drag.Cancelled += () => { log.Add(name + " cancelled"); Touches.CancelAll(); };
            return piece;
        }
        SceneObject near = Piece("near", 0, 0), far = Piece("far", 0, 2);
        // 100 pixels are a unit.
        player.Down(0, 0).Frame().Move(15, 0).Frame().Move(70, 0).Move(120, 0).Up(120, 0).Frame();
        Assert.Equal(1, near.Position.X, .001f);
        Assert.Equal(0, far.Position.X);

        near.Get<DragGesture>()!.Moved += Touches.CancelAll;
        player.Down(100, 0).Move(200, 0).Frame().Move(300, 0).Up(300, 0).Frame();
        Assert.Equal(1.8f, near.Position.X, .001f);

        near.Get<BoxCollider>()!.TakesTouches = false;
        player.Add(new Image(), 180, 0, 20, 20);
        player.Down(180, 0).Move(300, 0).Up(300, 0).Frame();
        Assert.Equal(["near let go", "near cancelled"], log);
    }
}
