namespace Lunvik.House;

/// <summary>A film of the house is seen by its own camera, and nothing may sink or hide meanwhile.</summary>
public sealed partial class HouseController
{
    const float FarPlaneThatShowsNothing = .6f;

    List<SlotHider> cachedSlotHiders = [];
    List<WallHider> cachedWallHiders = [];
    Camera? houseCamera;
    float defaultFarClipPlane;

    public void SetCinematicMode(bool on)
    {
        if (on) EnterCinematicMode();
        else ExitCinematicMode();
    }

    public void EnterCinematicMode()
    {
        if (houseCamera is not null) return;
        // The film sees the house from its best side, so the walls look now whether they are in the way there.
        PivotCamera.InitPivotCamera(HouseView.InitialRotation - PivotCamera.GetCameraCurrentRotation());
        (cachedWallHiders, cachedSlotHiders) = (Scenes.All<WallHider>(), Scenes.All<SlotHider>());
        foreach (var wall in cachedWallHiders)
        {
            wall.castShadow.CheckRay();
            wall.SetCastShadowActive(false);
            wall.Enabled = false;
            wall.ForceWallShow();
        }
        foreach (var slot in cachedSlotHiders)
        {
            slot.SetCastShadowActive(false);
            slot.ForceSlotShow();
        }
        houseCamera = Camera.Main!;
        (defaultFarClipPlane, houseCamera.Farthest) = (houseCamera.Farthest, FarPlaneThatShowsNothing);
    }

    public void ExitCinematicMode()
    {
        if (houseCamera is null) return;
        houseCamera.Farthest = defaultFarClipPlane;
        houseCamera = null;
        foreach (var wall in cachedWallHiders)
        {
            wall.Enabled = true;
            wall.ResetCastState();
            wall.SetCastShadowActive(true);
        }
        foreach (var slot in cachedSlotHiders)
        {
            slot.RestoreLastSlotVisibilityState();
            slot.ResetCastState();
            slot.SetCastShadowActive(true);
        }
    }
}
