namespace Lunvik.House;

/// <summary>Something outside a room that is pale with it until the room opens.</summary>
public sealed class LockableRoomRenderer : Component
{
    const float Seconds = 1;

    readonly IEventManager? eventManager = GameServices.GetService<IEventManager>();
    RoomView parentRoom = null!;
    MeshRenderer renderer = null!;
    bool unlocked;

    protected override void OnStarted()
    {
        (parentRoom, renderer) = (Object.GetInParents<RoomView>()!, Get<MeshRenderer>()!);
        eventManager?.AddEventListener<AnimateUnlockRoomEvent>(Unlock);
        renderer.Tint = RoomView.LockedColour;
    }

    void Unlock(AnimateUnlockRoomEvent? opened)
    {
        if (unlocked || opened?.RoomView != parentRoom) return;
        unlocked = true;
        Tween.To(() => renderer.Tint, c => renderer.Tint = c, Colour.White, opened.Imediate ? 0 : Seconds, this).Play();
    }

    protected override void OnDestroyed() => eventManager?.RemoveEventListener<AnimateUnlockRoomEvent>(Unlock);
}
