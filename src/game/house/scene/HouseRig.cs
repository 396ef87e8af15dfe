using Lunvik.Catalogue;
using Lunvik.HUD;
using Lunvik.Levels;

namespace Lunvik.House;

/// <summary>What every house needs round it: the camera and who leads it. The house itself comes later.</summary>
static class HouseRig
{
    const float Away = 30;

    [Scene("HouseScene")]
    static IEnumerable<SceneObject> Build()
    {
        var eye = new SceneObject("Camera") { new Camera { Background = Plans.Garden.Beyond }, new PivotCamera { slotOffset = .3f }, new CameraRayCast() };
        var (sin, cos) = MathF.SinCos(Framing.Tilt * MathF.PI / 180);
        (eye.LocalPosition, eye.LocalAngles) = (new(0, Framing.AboveFloor + sin * Away, -cos * Away), new(Framing.Tilt, 0, 0));
        var pivot = new SceneObject("Pivot") { eye };
        var input = new CameraInput { Pivot = pivot, RotationThreshold = 4, RotationMinimumStep = .01f };
        return
        [
            new("Eye") { new PinchGesture(), input, pivot },
            GameHUD.Of("House", ZKMachinaStates.HOUSE),
            new("House")
            {
                new DecorationCatalogController(), new Match3BoosterUnlocker { Levels = GameServices.GetService<IMatch3System>()! },
                new HouseSceneController { cameraInput = input, cameraRayCast = eye.Get<CameraRayCast>()! },
            },
        ];
    }
}
