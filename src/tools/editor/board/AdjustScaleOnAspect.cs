namespace Tools.Editor;

/// <summary>Makes its object a little larger the wider the window is.</summary>
public sealed class AdjustScaleOnAspect : Component
{
    public float factor { get; init; } = .1f;

    /// <summary>Width to height of the window in which it keeps its size.</summary>
    public float orig { get; init; } = 1.33f;

    protected override void OnUpdate() => FixScale(Object);

    public void FixScale(SceneObject t)
    {
        float size = ((float)Screen.Width / Screen.Height - orig) * factor + 1;
        t.LocalScale = new(size, size, 1);
    }
}
