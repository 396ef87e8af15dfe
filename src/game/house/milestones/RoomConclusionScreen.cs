using System.Collections;
using System.Numerics;
using Lunvik.Economy;

namespace Lunvik.House;

/// <summary>A finished room is photographed, and shows what it has brought.</summary>
sealed class RoomConclusionScreen : ZKMachinaScreenBase
{
    const float rewardShowInterval = .5f, rewardJumpDuration = 1, delayToEnableToCloseSecs = 1;
    const float DuskSeconds = .35f, FlashSeconds = .12f, GrowSeconds = .4f, AwaySeconds = .2f, CardSize = 200f / 336, CardStep = 220;
    const int screenshotWidth = 870, screenshotHeight = 580;

    static readonly string[] rewardAudioTriggers = [.. Enumerable.Range(1, 8).Select(static i => $"sfx_customization_room_finish_rewards_{i}")];

    readonly IEventManager eventManager = GameServices.GetService<IEventManager>()!;
    readonly ZKBackKeyAction backKey;
    RoomConclusionScreenParams? room;
    Target? photograph;
    bool canClose;

    public required SceneObject Feast { get; init; }
    public required RawImage RoomPhoto { get; init; }
    public required SceneObject Flash { get; init; }
    public required SceneObject rewardsHolder { get; init; }
    public required SceneObject coverButton { get; init; }

    public RoomConclusionScreen() => backKey = new(OnScreenTapped, shouldPopAutomatically: false);

    public override void Initialize()
    {
        room = ScreenParams as RoomConclusionScreenParams;
        if (room is null) ZKDebug.LogError("Assertion Failed!");
        else Feast.Below("Stage").With(
            Keepsakes.Client(room.CustomerPhoto, room.ClientNameLocaleKey, 370, isProud: true).Round(1535, 445),
            Kit.Ribbon(room.TitleLocaleKey, 860, 156, 84).Named("Heading").Round(760, 130));
        var window = Flow.GetStateCanvas(ZKMachinaStates.ROOM_CONCLUSION)!.Size;
        if (window.X / window.Y < 1.2f) StandUpright(MathF.Min(1.8f, window.Y / 1450));
        coverButton.Button("Cover").Clicked += OnScreenTapped;
        coverButton.Button("Next").Clicked += OnScreenTapped;
        base.Initialize();
    }

    /// <summary>In a high window all is larger, and whoever lives there stands below the photograph, beside the rewards.</summary>
    void StandUpright(float size)
    {
        Feast.Below("Stage").LocalScale = Feast.Below("Rays").LocalScale = coverButton.Below("Corner").LocalScale = new(size);
        Feast.Below("Heading").Round(960, -55);
        Feast.Below("Photograph").Round(960, 277);
        Feast.Below("Client").Round(655, 835);
        rewardsHolder.Round(1170, 835);
        coverButton.Below("Next").Round(1390, 1145);
    }

    protected override void OnStarted()
    {
        ZKApp.Audio.TransitionToSnapshot("Stingers", .5f);
        ZKApp.Audio.PlaySound("sfx_customization_stinger_room_finish");
    }

    protected override IEnumerator? ShowAnimation()
    {
        ZKBackKeyManager.Instance.PushAction(backKey);
        Object.Active = true;
        var (dark, photo) = (Object.Below("Dark").Get<CanvasGroup>()!, Feast.Below("Photograph"));
        yield return dark.FadeTo(1, DuskSeconds).From(0).Unscaled().Play();
        ZKApp.Audio.PlaySound("sfx_customization_room_finish_camera");
        Flash.Active = true;
        yield return Flash.Get<CanvasGroup>()!.FadeTo(1, FlashSeconds / 2).From(0).Unscaled().Play();
        yield return Wait.EndOfFrame;
        TakePhotograph();
        Feast.Active = true;
        yield return Sequence.Together(
            Flash.Get<CanvasGroup>()!.FadeTo(0, GrowSeconds).Ease(Ease.InQuad),
            photo.ScaleTo(1, GrowSeconds).From(1.3f).Ease(Ease.OutBack)).For(Object).Unscaled().Play();
        Flash.Active = false;
        yield return ShowRewards();
    }

    /// <summary>Photographs the room from where the player looks: there, no wall hides it.</summary>
    void TakePhotograph()
    {
        if (room?.InnerCamera is not { } camera) return;
        camera.Object.Angles = camera.Object.Angles with { Y = PivotCamera.GetCameraCurrentRotation() };
        Frame(camera, camera.Object.GetInParents<RoomView>()!);
        if (Scenes.Find<HouseView>() is { } house)
        {
            // A door that stands by itself would hide half of the room.
            if (house.Door is { } door) camera.Ignored.Add(door);
            camera.Ignored.AddRange(house.Object.AllInChildren<PadlockController>().Select(static l => l.Object));
        }
        photograph = camera.Shoot(screenshotWidth, screenshotHeight);
        camera.Ignored.Clear();
        RoomPhoto.Picture = Patch.Of(photograph);
    }

    /// <summary>Lets the camera see all of the room with its walls, below the ribbon.</summary>
    static void Frame(Camera camera, RoomView room)
    {
        const float Air = 1.05f, Ribbon = .1f;
        var seen = room.Outline().ConvertAll(p => Vector3.Transform(room.Object.ToWorld(p), camera.Look));
        Vector3 low = seen.Aggregate(Vector3.Min), high = seen.Aggregate(Vector3.Max), half = (high - low) / 2 * Air, middle = (low + high) / 2;
        camera.HalfHeight = MathF.Max(half.Y / (1 - Ribbon), half.X * screenshotHeight / screenshotWidth);
        camera.Object.Position += camera.Object.Right * middle.X + camera.Object.Up * (middle.Y + camera.HalfHeight * Ribbon);
    }

    IEnumerator ShowRewards()
    {
        yield return null;
        var rewards = room?.RewardsBundle?.Rewards ?? [];
        foreach (var (i, reward) in rewards.Index())
        {
            var card = RewardCellView.Card(reward);
            rewardsHolder.Add(card.Hold(Anchor.Middle, (i - (rewards.Count - 1) / 2f) * CardStep));
            card.ScaleTo(CardSize, rewardJumpDuration / 2).From(0).Ease(Ease.OutBack).Play();
            card.Rect.SlideYTo(0, rewardJumpDuration / 2).From(-300).Ease(Ease.OutBack).Play();
            ZKApp.Audio.PlaySound(rewardAudioTriggers[i % rewardAudioTriggers.Length]);
            yield return Wait.Seconds(rewardShowInterval);
        }
        if (rewards.Count > 0) yield return Wait.RealSeconds(delayToEnableToCloseSecs);
        canClose = coverButton.Active = true;
        coverButton.Below("Next").ScaleTo(1, .3f).From(0).Ease(Ease.OutBack).Unscaled().Play();
    }

    void OnScreenTapped()
    {
        if (canClose) Flow.DispatchTrigger(ZKMachinaTriggers.BackKey);
    }

    protected override IEnumerator? HideAnimation()
    {
        if (room is not null) eventManager.DispatchEvent(new RoomConclusionAnimationFinishedEvent { RoomId = room.RoomId });
        ZKBackKeyManager.Instance.RemoveAction(backKey);
        ZKApp.Audio.PlaySound("sfx_interface_popup_out");
        yield return Get<CanvasGroup>()!.FadeTo(0, AwaySeconds).Unscaled().Play();
        Object.Active = false;
    }

    protected override void OnDestroyed()
    {
        ZKBackKeyManager.Instance.RemoveAction(backKey);
        ZKApp.Audio.TransitionToSnapshot("Map_Edit_Mode", 1);
        photograph?.Dispose();
    }

    [Template("Screens/RoomConclusion")]
    static SceneObject Build()
    {
        var photo = new RawImage();
        var feast = Kit.Feast(Kit.Box("Stage", 1920, 1080, Keepsakes.Photograph("Photograph", screenshotWidth, screenshotHeight, 2, new("Room") { new Rect(), photo }, 28).Round(760, 462),
            new SceneObject("Rewards") { new Rect { Size = default } }.Round(760, 934)).Hold(Anchor.Middle)).Shown(false);
        var flash = new SceneObject("Flash") { Rect.Filling(-2), new CanvasGroup { Alpha = 0 }, new Image() }.Shown(false);
        var cover = new SceneObject("WayOn")
        {
            Rect.Filling(), new SceneObject("Cover") { Rect.Filling(), new TouchArea(), new Button() },
            Kit.Box("Corner", 1920, 1080, Kit.Next(136).Round(1776, 976)).Hold(Anchor.Middle),
        }.Shown(false);
        return Kit.Over(Paint.Dark, feast, flash, cover).With(_ => new RoomConclusionScreen
        {
            UsesDefaultModal = false, Feast = feast, RoomPhoto = photo, Flash = flash, rewardsHolder = feast.Below("Rewards"), coverButton = cover,
        });
    }
}
