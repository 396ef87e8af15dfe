namespace Lunvik.Core;

/// <summary>Stays where its parent is.</summary>
public sealed class LockedPosition : Component
{
    protected override void OnUpdate() => Object.LocalPosition = default;
}
