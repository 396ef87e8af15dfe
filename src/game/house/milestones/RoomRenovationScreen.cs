using System.Numerics;
using Lunvik.Core;
using ZKQuorl;
using ZKQuorl.Flow;

namespace Lunvik.House;

/// <summary>A broom goes over the floor, or a bucket along the wall, before the first covering of a room shows.</summary>
sealed class RoomRenovationScreen : NoBackKeyScreen
{
    const int Strokes = 4;
    const float StrokeSeconds = .35f, Wide = 420, Size = 340, Leans = 18;

    protected override void OnStarted()
    {
        base.OnStarted();
        if (ScreenParams is not RoomRenovationScreenParams { RoomView: var room, SlotController: var slot } work)
        {
            ZKDebug.LogError("Room renovation screen params is null");
            ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.BackKey);
            return;
        }
        bool isFloor = slot.GetConfig().CategoryType == CategoryType.FloorCategory;
        var tool = Kit.Picture(isFloor ? "house/broom" : "house/bucket", Size).Hold(Anchor.Middle);
        Object.Add(tool);
        var begins = Object.Rect.ToLocal(Camera.Main!.ToScreen((isFloor ? room.BroomTransform : room.PaintBucketTransform)?.Position ?? room.Object.Position));
        var sweep = Tween.Value(0f, Strokes, Strokes * StrokeSeconds, at =>
        {
            float side = MathF.Sin(at * MathF.PI);
            tool.Rect.AnchoredPosition = begins + (isFloor ? new Vector2(side * Wide / 2, Size / 3 - at * Size / 4) : new((at / Strokes - .5f) * Wide * 2, MathF.Abs(side) * 20));
            tool.LocalAngles = new(0, 0, -side * Leans);
        }).Ease(Ease.Linear);
        Sequence.Of(tool.ScaleTo(1, .2f).From(Vector3.Zero).Ease(Ease.OutBack), sweep).Insert(StrokeSeconds * 2, () =>
        {
            work.GarbageProps?.Active = false;
            slot.EquipDecoration(work.DecorationConfig);
        }).Append(tool.ScaleTo(0, .2f).Ease(Ease.InBack)).For(this).OnComplete(() => slot.ShowDecorationFeedback(isFirstTime: true, isRoomOrHouseMastered: false)).Play();
    }

    [Template("Screens/RoomRenovation")]
    static SceneObject Build() => new SceneObject("Renovation") { Rect.Filling() }.With(_ => new RoomRenovationScreen { State = ZKMachinaStates.ROOM_RENOVATION, UsesDefaultModal = false });
}
