namespace Tools.Editor;

/// <summary>There is one of its kind in the open editor, and the other parts reach it by that.</summary>
public abstract class EditorPart<T> : Component where T : EditorPart<T>
{
    static readonly PerWorld<T?> live = new(static () => null);

    public static T instance => live.Value!;

    protected override void OnCreated() => live.Value = (T)this;
}
