using ZKQuorl.Flow;

namespace Lunvik.House;

/// <summary>What lies round the house: the way to the map, to the next level, and to its other sides.</summary>
static class HouseButtons
{
    const float Edge = 36;

    /// <summary>All of them, on a screen of their own.</summary>
    public static SceneObject[] All()
    {
        SceneObject map = Named("icons/map", "house_map").Named("Map").Hold(Anchor.LowerLeft, Edge, 56), edit = Named("icons/edit", "house_decorate").Named("Decorate").Hold(Anchor.LowerLeft, Edge + 156, 56);
        return
        [
            map.With(_ => new ZKMachinaTriggerButton(ZKMachinaTriggers.Map)).With(_ => new MapAccessButton()),
            edit.With(_ => new HouseEditModeButton()),
            Play().Hold(Anchor.LowerRight, -Edge, 36), Turning(),
        ];
    }

    static SceneObject Named(string icon, string term) => Kit.Box(term, 128, 160,
        Kit.IconButton(icon, size: 128, part: .72f).Hold(Anchor.Top), Kit.Title(term, 34).Hold(Anchor.Bottom, 0, -14));

    static SceneObject Play()
    {
        SceneObject word = Kit.Title("home_play", 88, Paint.Leaf).Hold(Anchor.Middle, 0, 28), level = Kit.Title("level_title", 38, Paint.Leaf).Hold(Anchor.Middle, 0, -38);
        return Kit.Button("", width: 360, height: 166).Named("Play").With(word, level)
            .With(p => new HousePregameButton { Level = level.Get<LocalisedText>()!, Words = [word.Get<Text>()!, level.Get<Text>()!], ButtonBg = p.GetInChildren<Image>()! });
    }

    /// <summary>A dot on the arrows says that there is something new on the other side.</summary>
    static SceneObject Turning()
    {
        SceneObject left = Arrow("TurnLeft", mirrored: true).Hold(Anchor.Left, Edge), right = Arrow("TurnRight", mirrored: false).Hold(Anchor.Right, -Edge);
        return new SceneObject("Turning") { Rect.Filling(), left, right, new SlotTracker() }
            .With(_ => new RotateCamera { notificationIcon = [left.Image("News"), right.Image("News")] }).With(_ => new TurnButtons { Left = left.Get<Button>()!, Right = right.Get<Button>()! });
    }

    static SceneObject Arrow(string name, bool mirrored) =>
        Kit.IconButton("icons/turn", mirrored: mirrored).Named(name).With(Kit.Picture("icons/plus", 46).Named("News").Hold(Anchor.UpperRight, 10, 10));
}

/// <summary>One to each side.</summary>
sealed class TurnButtons : Component
{
    public required Button Left { get; init; }
    public required Button Right { get; init; }

    protected override void OnCreated()
    {
        var camera = Get<RotateCamera>()!;
        Left.Clicked += () => camera.Rotate(1);
        Right.Clicked += () => camera.Rotate(-1);
    }
}
