using Engine.Tests.Input;

namespace Engine.Tests.Kits;

public class ControlSoundTests
{
    const string Click = "sfx_interface_generic_button", Close = "sfx_interface_generic_close_button", Go = "sfx_interface_play_button";

    readonly Player player = new();
    readonly List<string> heard = [];

    public ControlSoundTests() => Sound.Cues = heard.Add;

    string Tap(SceneObject control, float x = 0)
    {
        player.Canvas.Add(control.Hold(Anchor.Middle, x));
        player.Frame().Tap(x, 0);
        string cues = string.Join(' ', heard);
        heard.Clear();
        return cues;
    }

    [Fact]
    public void Each_control_sounds_by_its_look_once_for_each_tap()
    {
        (SceneObject Control, string Cue)[] all =
        [
            (Kit.Button("Play", Look.Green), Go), (Kit.Button("Stay", Look.Green, height: 112), Click), (Kit.Button("Leave", Look.Red), Click),
            (Kit.Price("Buy", "5"), Click), (Kit.IconButton("icons/gear"), Click), (Kit.Cross(), Close), (Kit.Counter("icons/coin", "5"), Click),
            (Kit.Switch(on: true), Click), (Kit.Option("Word", 400, 100), Click), (Kit.Choice("boosters/mallet"), Click),
        ];
        Assert.Equal(all.Select(c => c.Cue), all.Select(c => Tap(c.Control)));
    }

    [Fact]
    public void What_code_does_or_nobody_can_use_is_silent()
    {
        SceneObject first = Kit.Option("One", 400, 100).Picked(), second = Kit.Option("Two", 400, 100);
        var group = player.Canvas.Add(new ToggleGroup());
        (first.Get<Toggle>()!.Group, second.Get<Toggle>()!.Group) = (group, group);
        Assert.Equal("", Tap(first, -300));
        // It turns the first one off.
        Assert.Equal(Click, Tap(second, 300));
        first.Get<Toggle>()!.IsOn = true;
        second.Get<Toggle>()!.Interactable = false;
        player.Tap(300, 0);
        Assert.Empty(heard);
    }

    [Fact]
    public void Whoever_sends_the_listeners_of_a_button_away_still_hears_it()
    {
        var button = Kit.Button("Leave", Look.Red);
        button.Get<Button>()!.RemoveListeners();
        Assert.Equal(Click, Tap(button));
    }
}
