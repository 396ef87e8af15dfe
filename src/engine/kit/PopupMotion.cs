using System.Numerics;

namespace Engine;

/// <summary>How a popup comes and goes: the dark first, then the panel, then what lies on it from left to right.</summary>
public sealed class PopupMotion : Component, IScreenMotion
{
    const float DarkSeconds = .18f, PanelSeconds = .32f, AwaySeconds = .14f, Apart = .04f;

    readonly List<SceneObject> parts = [];
    Sequence? last;

    CanvasGroup Group => Object.Get<CanvasGroup>()!;
    SceneObject Panel => Object.Below("Panel");
    Image Dark => Object.Image("Dark");

    /// <summary>Not yet playing. Touches do nothing until the panel is there.</summary>
    public Sequence Open()
    {
        // Whatever was still on its way stands at its end: only from there do sizes count.
        last?.Kill(complete: true);
        var (panel, dark, group) = (Panel, Dark, Group);
        float shade = dark.Colour.A;
        (panel.LocalScale, dark.Colour, group.Alpha, group.Interactable) = (new(.7f), dark.Colour.WithAlpha(0), 1, false);
        var opening = Sequence.Together(
            dark.FadeTo(shade, DarkSeconds),
            Sequence.Of(panel.ScaleTo(1.05f, PanelSeconds * .6f).Ease(Ease.OutQuad), panel.ScaleTo(1, PanelSeconds * .4f).Ease(Ease.InOutQuad)));
        Gather(panel);
        for (int i = 0; i < parts.Count; i++)
        {
            var (part, size) = (parts[i], parts[i].LocalScale);
            part.LocalScale = size * .8f;
            opening.Insert(PanelSeconds / 2 + i * Apart, part.ScaleTo(size, .22f).Ease(Ease.OutBack));
        }
        return last = opening.Insert(PanelSeconds, () => group.Interactable = true).For(Object).Unscaled();
    }

    public Sequence Close()
    {
        last?.Kill(complete: true);
        var (panel, group) = (Panel, Group);
        group.Interactable = false;
        return last = Sequence.Together(panel.ScaleTo(.85f, AwaySeconds).Ease(Ease.InQuad), group.FadeTo(0, DarkSeconds)).For(Object).Unscaled();
    }

    /// <summary>Buttons come last.</summary>
    void Gather(SceneObject panel)
    {
        parts.Clear();
        foreach (var child in panel.Children)
            if (child.Active && child.Name is not ("Ribbon" or "Close")) parts.Add(child);
        parts.Sort(static (a, b) => Late(a).CompareTo(Late(b)));
    }

    static float Late(SceneObject o) => o.LocalPosition.X - o.LocalPosition.Y / 4 + (o.Get<Button>() is null ? 0 : 10000);
}
