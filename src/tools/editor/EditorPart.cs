namespace Tools.Editor;

/// <summary>A part of which the open editor has one. The others reach it as <see cref="instance"/>.</summary>
public abstract class EditorPart<T> : Component where T : EditorPart<T>
{
    static readonly PerWorld<T?> live = new(static () => null);

    public static T instance => live.Value!;

    protected override void OnCreated() => live.Value = (T)this;
}
