using Lunvik.House;
using Lunvik.Persistence;
using ZKQuorl;
using ZKQuorl.Flow;

namespace Game.Tests.House;

/// <summary>A house of the game's content without walls and furniture, to play its rules. Nobody sees it, but a camera is there to be led.</summary>
sealed class BareHouse : IDisposable
{
    readonly SceneObject rig = new("Eye"), place = new("House");

    /// <param name="pass">Lets a frame go by, in which places get their pins.</param>
    public BareHouse(string id, IZKMachina flow, Action pass)
    {
        var config = HouseCatalog.Instance.GetHouse(id)!;
        var eye = new SceneObject("Camera") { new Camera(), new PivotCamera() };
        (eye.LocalPosition, eye.LocalAngles) = (new(0, 10, -10), new(45, 0, 0));
        var pivot = new SceneObject("Pivot") { eye };
        rig = new("Eye") { new PinchGesture(), new CameraInput { Nearest = 3, Pivot = pivot, isDebugMode = true }, pivot };
        place = new("House") { new HouseView { Corners = [new(5, 0, 0)] } };
        foreach (var room in config.Rooms)
        {
            var view = new SceneObject(room.PrefabName) { new RoomView { FloorRenderer = new() } };
            foreach (var slot in room.Slots) view.Add(new SceneObject(slot.PrefabName) { new SlotView(), new SlotHider() });
            place.Add(view);
        }
        rig.Live();
        place.Live();
        pass();
        Rules = new(new() { houseConfig = config }, place.Get<HouseView>()!, GameStatus.Instance, GameServices.GetService<IEventManager>()!, flow);
        Rules.EnterEditMode();
    }

    public HouseController Rules { get; }

    public void Dispose()
    {
        Rules.Dispose();
        // The next house would otherwise find this one's camera.
        rig.DestroyNow();
        place.DestroyNow();
    }
}
