namespace Lunvik.House;

/// <summary>Rooms that have just been unlocked open before the player's eyes.</summary>
sealed class RoomUnlockFeedback : NoBackKeyScreen
{
    protected override void OnStarted()
    {
        base.OnStarted();
        // Rooms that stay as they are don't answer.
        if (ScreenParams is not RoomUnlockParams unlock || !unlock.roomControllers.Exists(static r => r.IsAboutToOpen)) GoBack();
        else unlock.roomControllers.ForEach(static r => r.UpdateRoomVisualState(GoBack));
    }

    static void GoBack() => Flow.DispatchTrigger(ZKMachinaTriggers.House);

    [Template("Screens/RoomUnlock")]
    static SceneObject Build() => new SceneObject("Unlock") { Rect.Filling() }.With(_ => new RoomUnlockFeedback { State = ZKMachinaStates.ROOM_UNLOCK_FEEDBACK, UsesDefaultModal = false });
}
