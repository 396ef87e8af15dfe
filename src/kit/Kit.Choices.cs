using System.Numerics;

namespace Engine;

public static partial class Kit
{
    /// <summary>Something to take along: a white card that turns green when it's picked. The amount stands in its corner, "+" where there is none left.</summary>
    public static SceneObject Choice(string picture, string amount = "+")
    {
        const float Width = 208, Height = 264;
        var picked = Card(CardLook.Green, Width, Height).Named("Picked").Hold(Anchor.Middle);
        picked.Get<Image>()!.TakesTouches = false;
        var mark = amount == "+" ? Picture("icons/plus", 66).Named("More").Round(Width - 17, Height - 17) : Badge(amount, 66).Named("Amount").Round(Width - 16, Height - 16);
        var card = Card(CardLook.Plain, Width, Height, picked, Picture(picture, 192).Named("Picture").Hold(Anchor.Middle), mark,
            Picture("icons/check", 84).Named("Tick").At(Width - 60, -26));
        return card.Named("Choice").With(_ => new Toggle()).With(_ => new DefaultSFXToggle()).With(_ => new PressMotion()).With(c => new PickedLook { On = [picked, c.Below("Tick")], Off = mark });
    }

    /// <summary>One of several words: a white card that turns green when it's picked.</summary>
    public static SceneObject Option(string term, float width, float height)
    {
        var picked = Card(CardLook.Green, width, height, Picture("icons/check", 64).At(width - 46, -22)).Named("Picked").Hold(Anchor.Middle);
        picked.Get<Image>()!.TakesTouches = false;
        return Card(CardLook.Plain, width, height, picked, Fitted(Label(term, height * .43f).Named("Word"), 20, 0, 20, 4)).Named("Option")
            .With(_ => new Toggle { Mark = picked }).With(_ => new DefaultSFXToggle()).With(_ => new PressMotion());
    }

    public static SceneObject Picked(this SceneObject choice)
    {
        choice.Get<Toggle>()!.IsOn = true;
        return choice;
    }

    /// <summary>It can't be had yet: the thing sleeps behind a padlock, and the level that opens it stands below.</summary>
    public static SceneObject Locked(this SceneObject choice, string level)
    {
        float height = choice.Rect.Height;
        choice.Get<Image>()!.Sprite = Shapes.Box("#f3eafd", "#e2d4f8", "#cdb9ee", 4, 36);
        choice.Get<Toggle>()!.Interactable = false;
        choice.Get<Toggle>()!.Colours = ControlColours.None;
        choice.Below("Picture").Sized(158, 158).Hold(Anchor.Top, 0, -10).Asleep();
        choice.Get<PickedLook>()!.Off.Active = false;
        return choice.With(Picture("icons/lock", 92).Hold(Anchor.Top, 0, 146 - height), Plate(level).Hold(Anchor.Bottom, 0, -4));
    }

    /// <summary>Shows every drawing in it pale violet.</summary>
    public static SceneObject Asleep(this SceneObject o)
    {
        foreach (var image in o.AllInChildren<Image>(inactive: true)) image.Sprite = image.Sprite?.Asleep;
        return o;
    }

    /// <summary>Turns something on and off.</summary>
    public static SceneObject Switch(bool on) => Knob().Switching(on);

    static SceneObject Knob() => Picture("ui/switch-off", 164).Named("Switch").With(Picture("ui/switch-on", 164).Named("On").Hold(Anchor.Middle));

    static SceneObject Switching(this SceneObject control, bool on) =>
        control.With(c => new Toggle { Mark = c.Below("On"), IsOn = on }).With(_ => new DefaultSFXToggle());

    /// <summary>A row of the settings: a sign, what it is, and its switch. A tap anywhere on it will do.</summary>
    public static SceneObject Setting(string icon, string term, bool on) => Box("Setting", 640, 100,
        Shape("Sign", Shapes.Round("#8a6cf0", Paint.Violet), 96, 96, touches: false).With(Picture(icon, 62).Hold(Anchor.Middle)).Hold(Anchor.Left),
        Fitted(Label(term, 52).Aligned(Anchor.Left), 122, 0, 184, 0),
        Knob().Hold(Anchor.Right)).Switching(on);

    public static SceneObject Aligned(this SceneObject words, Vector2 align)
    {
        words.Get<Text>()!.Align = align;
        return words;
    }
}
