using System.Numerics;
using Lunvik.House;
using Lunvik.House.Plans;
using ZKQuorl;

namespace Drive;

/// <summary>Shows one house without the game round it: "set scene HouseAlone" with "set house 2", "set look found", "empty" or "finished", and "set yaw 45".</summary>
sealed class HouseAlone(string id, string look, float yaw) : Component
{
    protected override void OnStarted()
    {
        GameServices.RegisterService<IEventManager>(new ZKEventManager());
        var plan = HouseScene.Plan(id);
        const float Tilt = 41, Away = 30, Lift = 1.15f;
        var eye = new SceneObject("Camera") { new Camera { HalfHeight = Number("zoom", plan.HalfHeight), Background = "#7cc25c" }, new CameraRayCast() };
        eye.LocalAngles = new(Tilt, 0, 0);
        eye.LocalPosition = Vector3.Transform(new(0, 0, -Away), Quaternion.CreateFromYawPitchRoll(0, float.DegreesToRadians(Tilt), 0));
        var pivot = new SceneObject("Pivot") { eye };
        pivot.LocalPosition = new(0, Lift, 0);
        pivot.LocalAngles = new(0, plan.Yaw + yaw, 0);
        pivot.Live();
        HouseScene.Build(id).Live();
        World.Current.Run(Begin(plan, eye));
    }

    System.Collections.IEnumerator Begin(HousePlan plan, SceneObject eye)
    {
        yield return Wait.EndOfFrame;
        eye.Get<CameraRayCast>()!.Setup();
        foreach (var (i, room) in Scenes.All<RoomView>().Index())
        {
            if (look == "found" && i > 0)
            {
                room.InitLockedRoom(Template.At("Rooms/Padlock")!.Copy(room.Object).Get<PadlockController>()!);
                continue;
            }
            room.InitUnlockedRoom();
            if (look == "finished")
            {
                room.FloorReformProps!.Active = room.WallReformProps!.Active = false;
                foreach (var place in plan.Rooms[i].Places)
                    room.Object.AllInChildren<SlotView>().Find(s => place.Id.EndsWith("_" + s.Object.Name))!.ForcePlaceDecoration(place.Choice!);
            }
            else foreach (var slot in room.Object.AllInChildren<SlotView>())
            {
                slot.SetSlotLockState(false, 0);
                slot.ShowSlotIcon(true);
            }
        }
    }

    static float Number(string setting, float otherwise) => float.TryParse(Settings.Get(setting), out float value) ? value : otherwise;

    [Scene("HouseAlone")]
    static IEnumerable<SceneObject> Scene() => [new("House") { new HouseAlone(Settings.Get("house", "1"), Settings.Get("look"), Number("yaw", 0)) }];
}
