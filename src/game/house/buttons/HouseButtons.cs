using Lunvik.HUD;

namespace Lunvik.House;

/// <summary>What lies round the house: the way to the map, to the next level, and to its other sides.</summary>
static class HouseButtons
{
    public const float Edge = 32, Second = Edge + 156, Third = Second + 156, Up = 62, Below = -200;

    [Template("HUD/Map")]
    static SceneObject Map() => WithWord("icons/map", "house_map").Named("Map").With(Arrow())
        .With(_ => new ZKMachinaTriggerButton(ZKMachinaTriggers.Map))
        .With(_ => new DisabledWhileSideloopOnboarding { DisabledUnderStep = OnboardingIntroSteps.INTRO_PRESENT_PROGRESSION_BAR })
        .With(m => new MapAccessButton { onboardingArrow = m.Below("Arrow") })
        .OnDisplay(Anchor.LowerLeft, Edge, Up, new(0, Below - Up));

    [Template("HUD/Decorate")]
    static SceneObject Decorate() => WithWord("icons/edit", "house_decorate").Named("Decorate")
        .With(d => new HouseEditModeButton { Sign = d.Image("edit"), Word = d.GetInChildren<LocalisedText>()! })
        .OnDisplay(Anchor.LowerLeft, Second, Up, new(0, Below - Up));

    /// <summary>Shows a new player that this is the button.</summary>
    public static SceneObject Arrow() => new SceneObject("Arrow") { Kit.Picture("icons/point", 110).With(_ => new Pointing()) }.Hold(Anchor.Top, 0, 110).Shown(false);

    public static SceneObject WithWord(string icon, string term, float size = 128)
    {
        var button = Kit.IconButton(icon, size: size, part: .72f);
        return button.With(Kit.Title(term, 34).Fitting(Second - Edge - 10).Hold(Anchor.Bottom, 0, -34));
    }

    [Template("HUD/Play")]
    static SceneObject Play() => PlayButton().OnDisplay(Anchor.LowerRight, -Edge, 36, new(0, Below - 36));

    public static SceneObject PlayButton()
    {
        var word = Kit.Title("home_play", 88, Paint.Leaf);
        var veil = new Veil { Colour = ControlColours.Usual.Off };
        var level = Kit.Title("level_title", 38, Paint.Leaf).Hold(Anchor.Middle, 0, -38);
        return Kit.Button("", width: 360, height: 166).Named("Play").With(word, level, Arrow()).With(_ => veil)
            .With(p => new HousePregameButton { Word = word, Level = level.Get<LocalisedText>()!, Veil = veil, onboardingArrow = p.Below("Arrow") });
    }

    /// <summary>One arrow at each side. A red disc says that there is something new behind the house.</summary>
    [Template("HUD/Turning")]
    static SceneObject Turning()
    {
        SceneObject left = Turn("TurnLeft", mirrored: true).Hold(Anchor.Left, Edge), right = Turn("TurnRight", mirrored: false).Hold(Anchor.Right, -Edge);
        return new SceneObject("Turning")
            {
                new Rect { AnchorMin = new(0, .5f), AnchorMax = new(1, .5f), SizeDelta = new(0, 110) },
                left, right, new SlotTracker(), new HUDElement(),
            }
            .With(_ => new RotateCamera { notificationIcon = [left.Image("News"), right.Image("News")] })
            .With(_ => new TurnButtons { Left = left.Get<Button>()!, Right = right.Get<Button>()! });
    }

    static SceneObject Turn(string name, bool mirrored) =>
        Kit.IconButton("icons/turn", mirrored: mirrored).Named(name).With(Kit.Badge("", 40).Named("News").Hold(Anchor.UpperRight, 8, 8));
}
