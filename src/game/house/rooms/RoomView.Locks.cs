using System.Numerics;

namespace Lunvik.House;

/// <summary>How the room looks while it's locked, how it opens, and what it answers to taps.</summary>
public sealed partial class RoomView
{
    const float UnlockSeconds = 1, SnapshotSeconds = .5f;

    /// <summary>Pale violet over everything.</summary>
    internal static readonly Colour LockedColour = "#ddd2f4";

    readonly IEventManager eventManager = GameServices.GetService<IEventManager>()!;
    TapGesture tapGesture = null!;
    PadlockController? padLockController;
    StretchText? inaccessibleFeedback;

    public bool IsRoomViewLocked { get; private set; }

    public event Action<RoomView>? OnTapLockedRoom, OnTapInaccessibleRoom;

    void OnLockedRoomTapped(Touch touch) => OnTapLockedRoom?.Invoke(this);
    void OnInaccessibleRoomTapped(Touch touch) => OnTapInaccessibleRoom?.Invoke(this);

    void OfferInaccessibleFeedback()
    {
        tapGesture.Tapped += OnInaccessibleRoomTapped;
        inaccessibleFeedback = ZKApp.InstanceManager.Instantiate(Template.At("Rooms/InaccessibleFeedback")!, Object.Position, Object.Rotation).GetInChildren<StretchText>();
    }

    public void InitLockedRoom(PadlockController padlockController)
    {
        ChangeMaterialColor(LockedColour);
        padLockController = padlockController;
        tapGesture.Tapped += OnLockedRoomTapped;
        IsRoomViewLocked = true;
        DustCovers?.Active = true;
    }

    public void InitUnlockedRoom()
    {
        ChangeMaterialColor(Colour.White);
        IsRoomViewLocked = false;
        DustCovers?.Active = false;
        eventManager.DispatchEvent(new AnimateUnlockRoomEvent { Imediate = true, RoomView = this });
    }

    /// <summary>The camera comes, the padlock springs off, and the colours return.</summary>
    public void UnlockRoom(Action onComplete)
    {
        tapGesture.Tapped -= OnLockedRoomTapped;
        if (!IsRoomViewLocked)
        {
            onComplete();
            return;
        }
        var padlock = padLockController!.CreatePadlockTween(opened: () =>
        {
            UnlockRoomVisually();
            ParticleSystemController.PlayOnce(Template.At("FX/UnlockRoomFX")!, Object, Vector3.UnitY);
            OpeningLight.Play(this);
        });
        padlock.Completed += () =>
        {
            ZKApp.Audio.TransitionToSnapshot("Map_Edit_Mode", SnapshotSeconds);
            onComplete();
        };
        // Another room may be on its way into view: this one opens all the same.
        if (PutOnFocus() is { } focus) focus.Completed += Open;
        else Open();

        void Open()
        {
            ZKApp.Audio.TransitionToSnapshot("On_Popup_Shown", SnapshotSeconds);
            ZKApp.Audio.PlaySound("sfx_customization_stinger_room_unlock");
            padlock.Play();
            IsRoomViewLocked = false;
        }
    }

    public void UnlockRoomVisually()
    {
        eventManager.DispatchEvent(new AnimateUnlockRoomEvent { RoomView = this });
        Tween.To(() => FloorRenderer.Tint, ChangeMaterialColor, Colour.White, UnlockSeconds, this).Play();
        LiftCovers();
    }

    /// <summary>One after the other they fly off.</summary>
    void LiftCovers()
    {
        const float Apart = .12f, Seconds = .6f, High = 9;
        if (DustCovers is null) return;
        foreach (var (i, cover) in DustCovers.Children.Index())
        {
            cover.Get<MeshRenderer>()!.IsLeaving = true;
            cover.LocalMoveYTo(High, Seconds).Ease(Ease.InQuad).Delay(i * Apart).OnComplete(cover.Destroy).Play();
        }
    }

    public void ChangeMaterialColor(Colour colour)
    {
        FloorRenderer.Tint = colour;
        foreach (var renderer in WallsRenderers) renderer.Tint = colour;
        foreach (var renderer in MiscellaneousRenderers) renderer.Tint = colour;
    }

    /// <summary>Nothing while the camera is on its way to another room.</summary>
    public Tween? PutOnFocus() => PivotCamera.SnapTo(Object.Position);

    public void ShowInaccessibleRoomWarning()
    {
        if (PivotCamera.IsRotating()) return;
        ZKApp.Audio.PlaySound("sfx_customization_tooltip");
        inaccessibleFeedback!.ShowMessage("customization_unable_room_tooltip");
    }

    public void ShowLockedRoomWarning(bool isContentAvailable)
    {
        if (PivotCamera.IsRotating()) return;
        ZKApp.Audio.PlaySound("sfx_interface_generic_locked");
        padLockController!.ShowLockMessage(isContentAvailable);
    }
}
