namespace Engine;

/// <summary>How a popup comes and goes: the dark first, then the panel, then what lies on it from left to right.</summary>
public sealed class PopupMotion : Component, IScreenMotion
{
    const float PanelSeconds = .32f, AwaySeconds = .14f;

    /// <summary>Where there are many parts they come closer together: nobody wants to wait for them.</summary>
    const float MostApart = .04f, FromFirstToLast = .2f;

    readonly List<SceneObject> parts = [];
    Sequence? last;

    CanvasGroup Group => Object.Get<CanvasGroup>()!;
    SceneObject Panel => Object.Below("Panel");
    CanvasGroup Dark => Object.Below("Dark").Get<CanvasGroup>()!;

    /// <summary>Not yet playing. Touches do nothing until the panel is there.</summary>
    public Sequence Open()
    {
        // Whatever was still on its way stands at its end: only from there do sizes count.
        last?.Kill(complete: true);
        var (panel, dark, group) = (Panel, Dark, Group);
        panel.LocalScale = default;
        group.Alpha = 1;
        group.Interactable = false;
        // What it says is set when it starts, and that is in the next frame.
        var opening = Sequence.Of()
            .Insert(0, () => panel.LocalScale = new(.7f))
            .Insert(0, Dusk.Take(dark))
            .Insert(0, Sequence.Of(panel.ScaleTo(1.05f, PanelSeconds * .6f).Ease(Ease.OutQuad), panel.ScaleTo(1, PanelSeconds * .4f).Ease(Ease.InOutQuad)));
        Gather(panel);
        float apart = MathF.Min(MostApart, FromFirstToLast / parts.Count);
        for (int i = 0; i < parts.Count; i++)
        {
            var (part, size) = (parts[i], parts[i].LocalScale);
            // What is as large as its content gets its size only now.
            if (part.Get<Layout>() is null && part.Get<Text>() is not { Hugs: true }) Placing.MovePivot(part.Rect);
            // What looks out from behind the panel grows with it.
            part.LocalScale = size * (part.Parent == panel ? .8f : 0);
            opening.Insert(PanelSeconds / 2 + i * apart, part.ScaleTo(size, .22f).Ease(Ease.OutBack));
        }
        return last = opening.Insert(PanelSeconds, () => group.Interactable = true).For(Object).Unscaled();
    }

    public Sequence Close()
    {
        last?.Kill(complete: true);
        var (panel, group) = (Panel, Group);
        group.Interactable = false;
        Dusk.Leave(Object, Dark);
        return last = Sequence.Together(panel.ScaleTo(.85f, AwaySeconds).Ease(Ease.InQuad), group.FadeTo(0, AwaySeconds)).For(Object).Unscaled();
    }

    /// <summary>Buttons come last.</summary>
    void Gather(SceneObject panel)
    {
        parts.Clear();
        foreach (var child in Object.Children)
            if (child.Active && child.Name is not ("Dark" or "Panel" or "Wins")) parts.Add(child);
        foreach (var child in panel.Children)
            if (child.Active && child.Name is not ("Ribbon" or "Close" or "Tabbed")) parts.Add(child);
        parts.Sort(static (a, b) => Late(a).CompareTo(Late(b)));
    }

    static float Late(SceneObject o) => o.LocalPosition.X - o.LocalPosition.Y / 4 + (o.Get<Button>() is null ? 0 : 10000);
}
