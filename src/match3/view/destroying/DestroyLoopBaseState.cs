namespace Match3Base;

/// <summary>A part of a destroy loop that plays beside the others.</summary>
public abstract class DestroyLoopBaseState
{
    /// <summary>Resolved when everything was seen.</summary>
    public Promise StateAnimationPromise { get; protected set; } = new();

    public abstract void StartAnimation();
}
