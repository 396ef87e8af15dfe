namespace Engine.Tests.Input;

public class PointerTests
{
    readonly Player player = new();
    readonly List<string> log = [];

    sealed class Ear(List<string> log, string name) : Component, ITouchable, IPointerDown, IPointerUp, IPointerEnter, IPointerExit, IPointerClick
    {
        public bool TakesTouches => true;
        public void OnPointerDown(Pointer pointer) => log.Add(name + " down");
        public void OnPointerUp(Pointer pointer) => log.Add(name + " up");
        public void OnPointerEnter(Pointer pointer) => log.Add(name + " enter");
        public void OnPointerExit(Pointer pointer) => log.Add(name + " exit");
        public void OnPointerClick(Pointer pointer) => log.Add(name + " click");
    }

    void Said(params string[] expected)
    {
        Assert.Equal(expected, log);
        log.Clear();
    }

    [Fact]
    public void The_frontmost_thing_that_wants_touches_gets_them_and_its_parents_hear()
    {
        var back = player.Add(new Ear(log, "back"), 0, 0, 400, 400);
        var front = player.Add(new Image(), 0, 0, 100, 100);
        player.Tap(0, 0);
        Said();
        front.TakesTouches = false;
        player.Tap(0, 0);
        Said("back enter", "back down", "back up", "back click");

        player.Add(new Image(), 100, 100, 50, 50, back.Object);
        player.Tap(100, 100);
        Said("back down", "back up", "back click");

        player.Add(new CanvasGroup { BlocksTouches = false }, 0, 0, 0, 0).Object.Add(new SceneObject("Veil") { Rect.At(Anchor.Middle, 0, 0, 900, 900), new Image() });
        player.Tap(10, 10);
        Said("back down", "back up", "back click");

        player.Add(new Image(), 0, 0, 900, 900).Object.LocalScale = default;
        player.Tap(10, 10);
        Said("back down", "back up", "back click");
    }

    [Fact]
    public void What_is_round_leaves_its_corners_to_what_lies_behind()
    {
        player.Add(new Ear(log, "back"), 0, 0, 400, 400);
        player.Add(new TouchArea { IsRound = true }, 0, 0, 100, 100);
        player.Tap(-35, 35);
        Said();
        player.Tap(-36, 36);
        Said("back enter", "back down", "back up", "back click");
    }

    [Fact]
    public void Masks_hide_from_touches_what_they_hide_from_sight()
    {
        var window = player.Add(new Mask(), 0, 0, 100, 100);
        player.Add(new Ear(log, "in"), 100, 0, 200, 50, window.Object);
        player.Tap(60, 0);
        Said();
        player.Tap(40, 0);
        Said("in enter", "in down", "in up", "in click");
    }

    [Fact]
    public void A_click_ends_where_it_began_and_a_resting_mouse_notices_what_moves()
    {
        var ear = player.Add(new Ear(log, "a"), 0, 0, 100, 100);
        player.Down(0, 0).Frame().Move(200, 0).Up(200, 0).Frame();
        Said("a enter", "a down", "a up", "a exit");
        ear.Object.Rect.AnchoredPosition = new(200, 0);
        player.Frame();
        Said("a enter");
        ear.Object.Destroy();
        player.Frame().Frame();
        Said();
    }

    [Fact]
    public void A_button_is_clicked_at_its_rim_although_it_shrinks_under_the_finger()
    {
        var button = player.Add(new Button(), 0, 0, 100, 100);
        int clicks = 0;
        button.Clicked += () => clicks++;
        player.Down(49, 0).Frame();
        button.Object.LocalScale = new(.95f);
        player.Frame().Up(49, 0).Frame();
        Assert.Equal(1, clicks);
        player.Down(40, 0).Frame().Move(90, 0).Up(90, 0).Frame();
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Keys_that_a_text_field_takes_are_not_pressed_for_the_game()
    {
        var label = new Text();
        var field = player.Add(new TextField { Label = label, MaxLength = 5 }, 0, 0, 300, 60);
        field.Object.Add(new SceneObject("Label") { Rect.Filling(), label });
        List<string> said = [];
        field.Changed += t => said.Add(t);
        field.Ended += t => said.Add("ended " + t);

        bool heard = false;
        new SceneObject("Game") { new Probe([]) { On = _ => heard |= Engine.Input.WentDown(Key.Escape) || Engine.Input.WentDown(Key.W) } }.Live();
        player.Press(Key.W).Frame();
        Assert.True(heard);

        heard = false;
        player.Tap(0, 0).Press(Key.W).Type("w<b>").Frame().Press(Key.Left).Press(Key.Backspace).Type("xyz").Press(Key.Enter).Frame();
        Assert.Equal("w<xy>", field.Value);
        Assert.Equal("w<xy>", label.Plain);
        Assert.Equal(["w", "w<", "w<b", "w<b>", "w<>", "w<x>", "w<xy>", "ended w<xy>"], said);
        // The first press chooses all of it, the next one a place in it.
        player.Tap(0, 0).Press(Key.Delete).Frame();
        Assert.Equal("", field.Value);
        player.Press(Key.Escape).Frame().Tap(0, 0).Tap(140, 0).Press(Key.Backspace).Frame();
        Assert.Equal("w<xy", field.Value);
        player.Press(Key.Escape).Frame();
        Assert.Equal("w<xy>", field.Value);
        Assert.False(heard);
        player.Press(Key.Escape).Frame();
        Assert.True(heard);
    }

    [Fact]
    public void Tab_goes_through_what_can_be_used_and_Enter_uses_it()
    {
        var clicks = new List<string>();
        Button Make(string name, float x)
        {
            var button = player.Add(new Button(), x, 0, 80, 80);
            button.Clicked += () => clicks.Add(name);
            return button;
        }
        var (a, b, c) = (Make("a", -200), Make("b", 0), Make("c", 200));
        b.Interactable = false;
        Make("outside", 5000);
        player.Press(Key.Tab).Frame().Press(Key.Enter).Frame().Press(Key.Tab).Press(Key.Enter).Press(Key.Tab).Press(Key.Enter).Frame();
        Assert.Equal(["a", "c", "a"], clicks);

        // Behind a popup nothing can be reached.
        player.Add(new Image(), 0, 0, 1920, 1080);
        var (_, ok) = (clicks, Make("ok", 0));
        player.Press(Key.Enter).Press(Key.Tab).Press(Key.Enter).Press(Key.Tab).Press(Key.Enter).Frame();
        Assert.Equal(["a", "c", "a", "ok", "ok"], clicks);

        // A click shows no focus, so Enter doesn't repeat it.
        player.Tap(0, 0).Press(Key.Enter).Press(Key.Space).Frame();
        Assert.Equal(["a", "c", "a", "ok", "ok", "ok"], clicks);
    }
}
