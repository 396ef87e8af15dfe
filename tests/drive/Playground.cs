namespace Drive;

/// <summary>A small scene in which every kind of step can be tried.</summary>
static class Playground
{
    [Scene("Playground")]
    static IEnumerable<SceneObject> Build() =>
    [
        new("Camera") { new Camera() },
        new("Garden") { new SpriteRenderer { Sprite = Sprite.At("scenes/garden"), Size = new(17.78f, 10), Order = -1 } },
        new("Leaves")
        {
            new Particles
            {
                Sprites = [Sprite.At("particles/leaf"), Sprite.At("particles/petal")], Rate = 20, Loops = true, Life = 3,
                Source = new(16, 10), Speed = .5f, Gravity = .6f, Spin = (-90, 90),
            },
        },
        new("Canvas") { new Canvas(), Panel() },
    ];

    static SceneObject Panel()
    {
        var said = new Text("nothing yet") { Colour = "#4a2fa8" };
        var knob = Rect.At(Anchor.Middle, 0, 0, 70, 70);
        var (button, slider, field) = (new Button(), new Slider { Knob = knob }, new TextField { Label = new("") });
        int taps = 0;
        button.Clicked += () =>
        {
            said.Value = $"tapped {++taps}";
            Tween.Value(.7f, 1, .32f, s => button.Object.LocalScale = new(s, s, 1)).Ease(Ease.OutBack).Play();
        };
        slider.Changed += value => said.Value = $"slid to {value:0.0}";
        field.Ended += text => said.Value = $"wrote {text}";
        return new("Panel")
        {
            Rect.At(Anchor.Middle, 0, 0, 900, 700), new Image("ui/panel"),
            new("Said") { Rect.At(Anchor.Top, 0, -80, 700, 80), said },
            new("Press") { Rect.At(Anchor.Middle, 0, 60, 420, 130), new Image("ui/button-green"), button, new("Word") { Rect.Filling(0), new Text("Press") { Size = 54, EdgeWidth = .08f, Edge = "#12552a" } } },
            new("Slide") { Rect.At(Anchor.Middle, 0, -80, 600, 60), new Image("ui/pill"), slider, new("Knob") { knob, new Image("icons/star") { TakesTouches = false } } },
            new("Write") { Rect.At(Anchor.Middle, 0, -200, 600, 80), new Image("ui/pill"), field, new("Text") { Rect.Filling(30, 0, 30, 0), field.Label } },
        };
    }
}
