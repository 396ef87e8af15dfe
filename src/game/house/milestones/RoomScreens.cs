using Lunvik.Core;
using ZKQuorl;
using ZKQuorl.Flow;

namespace Lunvik.House;

/// <summary>Without a picture of how it might look there is nothing to present: the room is known from now on, and the house goes on.</summary>
sealed class RoomPresentationScreen : ZKMachinaScreenBase
{
    protected override void OnStarted()
    {
        if (ScreenParams is RoomPresentationScreenParams room) room.HouseSystem.CompleteRoomPresentation(room.RoomId);
        ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.BackKey);
    }

    [Template("Screens/RoomPresentation")]
    static SceneObject Build() => new SceneObject("Presentation") { Rect.Filling() }.With(_ => new RoomPresentationScreen { UsesDefaultModal = false });
}

/// <summary>A finished room is worth a word.</summary>
sealed class RoomConclusionScreen : TweenPopupBase
{
    protected override void OnStarted() => OnBeginHide += Tell;

    void Tell()
    {
        if (ScreenParams is RoomConclusionScreenParams room)
            GameServices.GetService<IEventManager>()!.DispatchEvent(new RoomConclusionAnimationFinishedEvent { RoomId = room.RoomId });
    }

    [Template("Screens/RoomConclusion")]
    static SceneObject Build() => Kit.Question("room_done_title", "room_done", Kit.Hero("hazel", "proud"), Kit.Button("ok", width: 336, height: 138).Named("OK")).Feasting()
        .With(_ => new RoomConclusionScreen()).Leading("OK", ZKMachinaTriggers.BackKey);
}
