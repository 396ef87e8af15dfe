using Engine.Tests.Input;

namespace Engine.Tests.Widgets;

public class ControlTests
{
    readonly Player player = new();
    readonly List<string> log = [];

    [Fact]
    public void A_button_calls_its_listeners_in_order_unless_it_or_its_group_sleeps()
    {
        var group = player.Add(new CanvasGroup(), 0, 0, 400, 400);
        var button = player.Add(new Button(), 0, 0, 100, 100, group.Object);
        void First() => log.Add("first");
        button.Clicked += First;
        button.Clicked += () => throw new InvalidDataException("second");
        button.Clicked += () => log.Add("third");
        player.Tap(0, 0);
        Assert.Equal(["first", "third"], log);

        group.Interactable = false;
        player.Tap(0, 0);
        group.Interactable = true;
        button.Clicked -= First;
        player.Tap(0, 0);
        button.RemoveListeners();
        player.Tap(0, 0);
        Assert.Equal(["first", "third", "third"], log);
    }

    [Fact]
    public void A_toggle_can_be_set_back_while_it_tells_and_nobody_is_left_with_an_old_value()
    {
        var toggle = player.Add(new Toggle(), 0, 0, 100, 100);
        toggle.Changed += on => { log.Add("first " + on); toggle.IsOn = false; };
        toggle.Changed += on => log.Add("second " + on);
        toggle.IsOn = false;
        player.Tap(0, 0);
        Assert.False(toggle.IsOn);
        Assert.Equal(["first True", "first False", "second False"], log);
    }

    [Fact]
    public void In_a_group_at_most_one_is_on()
    {
        var group = player.Add(new ToggleGroup(), 0, 0, 0, 0);
        var (a, b) = (player.Add(new Toggle { Group = group }, -100, 0, 100, 100), player.Add(new Toggle { Group = group }, 100, 0, 100, 100));
        a.IsOn = true;
        player.Tap(100, 0);
        Assert.Equal((false, true), (a.IsOn, b.IsOn));
        player.Tap(100, 0);
        Assert.True(b.IsOn);
        group.CanBeEmpty = true;
        player.Tap(100, 0);
        Assert.False(group.AnyOn);
    }

    [Fact]
    public void A_slider_and_a_field_may_follow_each_other()
    {
        var slider = player.Add(new Slider { Max = 10, Whole = true }, 0, 0, 200, 40);
        var other = player.Add(new Slider { Max = 10 }, 0, 100, 200, 40);
        slider.Changed += v => { log.Add("a" + v); other.Value = v; };
        other.Changed += v => { log.Add("b" + v); slider.Value = v; };
        player.Down(-100, 0).Move(-20, 0).Up(-20, 0).Frame();
        other.Value = 99;
        slider.Value = float.NaN;
        Assert.Equal(["a4", "b4", "b10", "a10"], log);
    }

    [Fact]
    public void A_list_that_is_pulled_glides_on_and_presses_nothing()
    {
        var window = player.Add(new Mask(), 0, 0, 200, 400);
        var content = new SceneObject("Content") { Rect.At(Anchor.Top, 0, 0, 200, 1400) };
        window.Object.Add(content);
        var view = window.Object.Add(new ScrollView { Content = content.Rect, Vertical = true });
        var button = player.Add(new Button(), 0, 600, 200, 200, content);
        button.Clicked += () => log.Add("click");
        view.Changed += p => log.Add("moved");

        Assert.Equal(1, view.VerticalPosition);
        player.Down(0, 100).Frame();
        for (int i = 1; i <= 5; i++) player.Move(0, 100 + 20 * i).Frame();
        player.Up(0, 200).Frame();
        Assert.DoesNotContain("click", log);
        float released = view.VerticalPosition;
        Assert.Equal(.9f, released, .03f);
        for (int i = 0; i < 200; i++) player.Frame();
        Assert.True(view.VerticalPosition < released - .05f);
        Assert.Equal(default, view.Velocity);

        view.VerticalPosition = 1;
        log.Clear();
        view.VerticalPosition = 1;
        player.Tap(0, 100);
        Assert.Equal(["click"], log);

        // A short list has no other place than the top.
        content.Rect.Height = 100;
        view.VerticalPosition = 0;
        Assert.Equal(0, content.Rect.AnchoredPosition.Y, .01f);
    }

    [Fact]
    public void A_drop_down_opens_a_list_and_tells_only_of_real_changes()
    {
        var label = new Text();
        var drop = player.Add(new DropDown
        {
            Label = label,
            Panel = () => new SceneObject("Panel") { new Image() },
            Line = text => new SceneObject(text) { new Rect { Size = new(0, 50) }, new Image(), new Button(), new SceneObject("Text") { Rect.Filling(), new Text(text) } },
        }, 0, 0, 300, 60);
        drop.Object.Add(new SceneObject("Label") { Rect.Filling(), label });
        drop.Changed += v => log.Add(v + drop.Shown);
        drop.Options = ["one", "two", "three"];
        Assert.Equal((-1, ""), (drop.Value, drop.Shown));
        player.Tap(0, 0).Down(0, -30 - 12 - 75).Frame().Up(0, -30 - 12 - 75).Frame().Tap(0, 0).Tap(0, -30 - 12 - 75).Tap(0, 0).Tap(500, 0);
        Assert.False(drop.IsOpen);
        Assert.Equal(["1two"], log);
    }
}
