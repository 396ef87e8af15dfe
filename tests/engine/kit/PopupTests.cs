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
    [InlineData(false, 10, .85f, 1.15f)]
    [InlineData(true, 13, .85f, 1.6f)]
    [InlineData(false, 40, 0, 1.15f)]
    public void The_dark_stays_when_another_popup_follows_at_once(bool isFeast, int framesBetween, float least, float most)
    {
        var (first, second) = (isFeast ? Kit.Feast() : Make(), Make());
        player.Canvas.Add(first);
        second.Active = false;
        first.Get<IScreenMotion>()!.Open().Play();
        for (int i = 0; i < 60; i++) player.Frame();
        first.Get<IScreenMotion>()!.Close().Play();
        List<float> dark = [];
        for (int i = 0; i < 60; i++)
        {
            if (i == framesBetween)
            {
                second.Active = true;
                second.Get<PopupMotion>()!.Open().Play();
            }
            player.Frame();
            dark.Add((1 - Scenes.All<Image>().Where(static d => d.Object.Name == "Dark").Aggregate(1f, static (light, d) => light * (1 - Seen(d)))) / Paint.Dark.A);
        }
        Assert.InRange(dark.Min(), least, least + .15f);
        Assert.InRange(dark.Max(), .99f, most);

        static float Seen(Image dark)
        {
            float alpha = dark.Enabled ? dark.Colour.A : 0;
            for (var o = dark.Object; o is not null; o = o.Parent) alpha *= o.Get<CanvasGroup>()?.Alpha ?? 1;
            return alpha;
        }
    }

    [Fact]
    public void The_dark_of_a_popup_never_covers_the_next_one()
    {
        var (over, next) = (Kit.Popup("Over"), Kit.Popup("Next"));
        new SceneObject("High") { new Canvas { Order = 20 }, over }.Live();
        new SceneObject("Low") { new Canvas { Order = 10 }, next }.Live();
        player.Frame();
        over.Get<PopupMotion>()!.Close().Play();
        next.Get<PopupMotion>()!.Open().Play();
        Assert.InRange(Scenes.Find<Dusk>()!.Get<Canvas>()!.Order, 0, 9);
    }
}
