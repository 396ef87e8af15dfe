using Engine.Tests.Input;

namespace Engine.Tests.Kits;

public class PopupTests
{
    readonly Player player = new();

    SceneObject Make()
    {
        var popup = Kit.Popup("Title", Kit.Sentence("Words", 50, 400), Kit.Row(Kit.Button("Stay").Named("Stay"), Kit.Button("Leave", Look.Red).Named("Leave")));
        player.Canvas.Add(popup);
        return popup;
    }

    [Fact]
    public void A_popup_grows_with_what_it_holds_and_its_ribbon_follows()
    {
        var popup = Make();
        player.Frame();
        var panel = popup.Below("Panel").Rect;
        Assert.Equal(70 + 440 + 30 + 440 + 70, panel.Width);
        Assert.Equal(panel.Width + 140, popup.Below("Ribbon").Rect.Width);
        popup.Below("Leave").Active = false;
        player.Frame();
        Assert.Equal(70 + 440 + 70, panel.Width);
    }

    [Fact]
    public void It_can_be_opened_and_closed_at_any_moment_and_stands_right_in_the_end()
    {
        var popup = Make();
        int clicks = 0;
        popup.Button("Stay").Clicked += () => clicks++;
        player.Frame();
        var motion = popup.Get<PopupMotion>()!;
        motion.Open().Play();
        for (int i = 0; i < 5; i++) player.Frame();
        motion.Close().Play();
        player.Frame();
        motion.Open().Play();
        var at = popup.Below("Stay").Position;
        player.Tap(at.X, at.Y);
        Assert.Equal(0, clicks);
        for (int i = 0; i < 60; i++) player.Frame();
        at = popup.Below("Stay").Position;
        player.Tap(at.X, at.Y);
        Assert.Equal(1, clicks);
        Assert.Equal((1, 1, Paint.Dark), (popup.Below("Panel").LocalScale.X, popup.Below("Row").LocalScale.X, popup.Image("Dark").Colour));
    }

    [Theory]
    [InlineData(10, .6f, 1)]
    [InlineData(40, 0, 0)]
    public void The_dark_stays_when_another_popup_follows_at_once(int framesBetween, float least, float most)
    {
        PopupMotion first = Make().Get<PopupMotion>()!, second = Make().Get<PopupMotion>()!;
        first.Open().Play();
        for (int i = 0; i < 60; i++) player.Frame();
        first.Close().Play();
        for (int i = 0; i < framesBetween; i++) player.Frame();
        second.Open().Play();
        Assert.InRange(second.Object.Below("Dark").Get<CanvasGroup>()!.Alpha, least, most);
    }
}
