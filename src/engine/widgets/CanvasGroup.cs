namespace Engine;

/// <summary>Fades all below it as one, and can close it to the player. Groups within groups multiply.</summary>
public sealed class CanvasGroup : Component, IGraphicGroup
{
    float fade;

    public float Alpha { get; set; } = 1;

    /// <summary>Off: buttons and the like below it can't be used. They still keep touches from what lies behind.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Off: touches go through it and all below.</summary>
    public bool BlocksTouches { get; set; } = true;

    public void Begin(Brush brush)
    {
        fade = brush.Fade;
        brush.Fade *= Math.Clamp(Alpha, 0, 1);
    }

    public void End(Brush brush) => brush.Fade = fade;

    internal static bool LetsUse(SceneObject? o)
    {
        for (; o is not null; o = o.Parent)
            if (o.Get<CanvasGroup>() is { IsRunning: true, Interactable: false }) return false;
        return true;
    }
}
