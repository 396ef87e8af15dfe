namespace Lunvik.Core;

/// <summary>The player has touched the screen, wherever.</summary>
public sealed class FullScreenTouchEvent : ZKEvent;

/// <summary>Tells of every touch on its area.</summary>
public sealed class FullScreenTouchArea : Component, ITouchable, IPointerDown
{
    public bool TakesTouches => true;

    public void OnPointerDown(Pointer pointer) => GameServices.GetService<IEventManager>()!.DispatchEvent<FullScreenTouchEvent>();
}
