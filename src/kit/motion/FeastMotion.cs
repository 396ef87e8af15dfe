namespace Engine;

/// <summary>How a screen for something earned comes and goes: all of it softly. What is on it has motions of its own.</summary>
public sealed class FeastMotion : Component, IScreenMotion
{
    const float ComeSeconds = .25f, GoSeconds = .2f;

    Sequence? last;

    CanvasGroup Dark => Object.Below("Dark").Get<CanvasGroup>()!;

    public Sequence Open()
    {
        Dark.Get<Image>()!.Enabled = true;
        return Fade(1, ComeSeconds);
    }

    public Sequence Close()
    {
        Dusk.Leave(Object, Dark);
        return Fade(0, GoSeconds);
    }

    Sequence Fade(float alpha, float seconds)
    {
        last?.Kill();
        var group = Object.Get<CanvasGroup>()!;
        if (alpha > 0) group.Alpha = 0;
        group.Interactable = alpha > 0;
        return last = Sequence.Of(group.FadeTo(alpha, seconds)).For(Object).Unscaled();
    }
}
