using System.Numerics;

namespace ZKQuorl;

/// <summary>Notices when the window or its safe area changes, in the same frame.</summary>
public sealed class ZKScreenResizeWatcher : Component
{
    Vector2 currentScreenSize;
    Area currentSafeArea;

    /// <summary>Tells at the next look, whether anything changed or not.</summary>
    public bool ForceScreenResize { get; set; }

    protected override void OnStarted() => ForceScreenResize = true;

    protected override void OnLateUpdate()
    {
        var size = new Vector2(Screen.Width, Screen.Height);
        var change = Vector2.Abs(currentScreenSize - size);
        if (change.X < 1 && change.Y < 1 && currentSafeArea == Screen.SafeArea && !ForceScreenResize) return;
        (ForceScreenResize, currentScreenSize, currentSafeArea) = (false, size, Screen.SafeArea);
        ZKApp.OnScreenSizeChanged();
    }
}
