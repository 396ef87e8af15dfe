using Lunvik.Catalogue;
using Lunvik.HUD;
using Lunvik.Levels;

namespace Lunvik.House;

/// <summary>What every house needs round it: the camera and who leads it. The house itself comes later.</summary>
static class HouseRig
{
    const float Tilt = 41, Away = 30, AboveFloor = 1.15f;

    [Scene("HouseScene")]
    static IEnumerable<SceneObject> Build()
    {
        var eye = new SceneObject("Camera") { new Camera { Background = "#7cc25c" }, new PivotCamera { slotOffset = .3f }, new CameraRayCast() };
        var (sin, cos) = MathF.SinCos(Tilt * MathF.PI / 180);
        (eye.LocalPosition, eye.LocalAngles) = (new(0, AboveFloor + sin * Away, -cos * Away), new(Tilt, 0, 0));
        var pivot = new SceneObject("Pivot") { eye };
        var input = new CameraInput { ZoomLimits = new(2.9f, 8), Pivot = pivot, RotationThreshold = 4, RotationMinimumStep = .01f };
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
