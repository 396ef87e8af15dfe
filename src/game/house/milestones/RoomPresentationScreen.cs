using System.Collections;
using System.Numerics;

namespace Lunvik.House;

/// <summary>A board about a room that has just opened: how it might look, its plan, and who wants it in which colours.</summary>
sealed class RoomPresentationScreen : ZKMachinaScreenBase
{
    const float LongestWait = 2, BoardSeconds = .34f, DropSeconds = .26f, Apart = .18f, FanSeconds = .4f, AwaySeconds = .3f, RibbonHeight = 100, FanStep = 15;

    readonly ZKBackKeyAction backKey;
    SceneObject? board;
    Sequence? coming;

    public RoomPresentationScreen() => backKey = new(OnScreenTapped, shouldPopAutomatically: false);

    /// <summary>Without pictures there is nothing to present: the room is known from now on, and the house goes on.</summary>
    public override void Initialize()
    {
        if (ScreenParams is not RoomPresentationScreenParams room) ZKDebug.LogError("Assertion Failed!");
        else if (room is { RoomPlan: { } plan, RoomSpotlighPhoto: { } photo }) Build(room, plan, photo);
        base.Initialize();
    }

    void Build(RoomPresentationScreenParams room, Sprite plan, Template photo)
    {
        // Where the window isn't wide, everything else stands under the photograph.
        var window = Flow.GetStateCanvas(ZKMachinaStates.ROOM_PRESENTATION)!.Size;
        bool isWide = window.X / window.Y > 1.45f;
        board = (isWide ? Kit.Panel(1670, 912) : Kit.Panel(1160, 1240)).Hold(Anchor.Middle, isWide ? -55 : 0, -48);
        SceneObject picture = Kit.Window(Backdrop.Mint, 880, 608, new SceneObject("Finished") { Rect.Filling(), new Portrait { Of = photo, ComesSoftly = false } });
        board.With(
            Keepsakes.Photograph("Photograph", 880, 608, 2, picture, taped: "#ffc84ad0").Round(isWide ? 534 : 580, isWide ? 492 : 452),
            Keepsakes.Photograph("Plan", 420, 315, -3, new("Drawing") { new Rect(), new Image { Sprite = plan, TakesTouches = false } }, 14, "#ff9abcd0").Round(isWide ? 1326 : 290, isWide ? 288 : 1000),
            Keepsakes.Client(room.CustomerPhoto, room.ClientNameLocaleKey, 250).Round(isWide ? 1171 : 682, isWide ? 669 : 980),
            Keepsakes.Colours(room.PantoneColors.Take(5)).Round(isWide ? 1480 : 970, isWide ? 812 : 1130),
            Kit.Ribbon(room.TitleLocaleKey, 900, 152, 80).Hold(Anchor.Top, 0, 66));
        // All of the screen is the button.
        foreach (var image in board.AllInChildren<Image>(inactive: true)) image.TakesTouches = false;
        var next = Kit.Next(128).Hold(Anchor.LowerRight, 88, 4);
        next.Get<Button>()!.Clicked += OnScreenTapped;
        var cover = new SceneObject("Cover") { Rect.Filling(), new TouchArea(), new Button() };
        cover.Get<Button>()!.Clicked += OnScreenTapped;
        Object.With(board.With(next), cover).Roomy();
        board.ToFront();
    }

    protected override void OnStarted()
    {
        if (board is null) return;
        ZKApp.Audio.TransitionToSnapshot("Stingers", .5f);
        Object.Add(new DefaultSFXPopup());
    }

    protected override IEnumerator? ShowAnimation()
    {
        Object.Active = true;
        if (board is null) Flow.DispatchTrigger(ZKMachinaTriggers.BackKey);
        else
        {
            ZKBackKeyManager.Instance.PushAction(backKey);
            double end = Time.UnscaledTotal + LongestWait;
            var photo = board.GetInChildren<Portrait>()!;
            var things = Drop(board);
            var rising = board.Rect.SlideYTo(board.Rect.AnchoredPosition.Y, BoardSeconds).From(Below(board)).Ease(Ease.OutCubic);
            yield return Sequence.Together(Dusk.Take(Dark), rising).For(Object).Unscaled().Play();
            yield return Wait.Until(() => photo.IsMade || Time.UnscaledTotal > end);
            // The screen counts as shown from here on, so that a tap can hurry the rest.
            (coming = things).Play();
        }
    }

    float Below(SceneObject board) => -(Object.Rect.Height + board.Rect.Height) / 2 - RibbonHeight;

    /// <summary>The board's things drop onto it one after the other.</summary>
    Sequence Drop(SceneObject board)
    {
        var coming = new Sequence();
        float at = 0;
        foreach (var thing in board.Children.Where(static c => c.Name is "Photograph" or "Plan" or "Client"))
        {
            var turned = thing.LocalAngles;
            // Unseen but there: the photograph is made while the board comes.
            var veil = new CanvasGroup { Alpha = 0 };
            thing.Add(veil);
            coming.Insert(at, () => veil.Alpha = 1).Insert(at, thing.ScaleTo(1, DropSeconds).From(1.2f).Ease(Ease.OutBack))
                .Insert(at, thing.TurnTo(turned, DropSeconds).From(turned + new Vector3(0, 0, 7)).Ease(Ease.OutBack));
            at += Apart;
        }
        var (fan, next) = (board.Below("Colours"), board.Below("Next"));
        coming.Insert(at, fan.ScaleTo(1, DropSeconds).From(0).Ease(Ease.OutBack));
        foreach (var (i, card) in fan.Children.Index())
            coming.Insert(at + DropSeconds / 2, card.TurnTo(new(0, 0, ((fan.Children.Count - 1) / 2f - i) * FanStep), FanSeconds).Ease(Ease.OutBack));
        return coming.Insert(at + FanSeconds, next.ScaleTo(1, DropSeconds).From(0).Ease(Ease.OutBack)).For(Object).Unscaled();
    }

    CanvasGroup Dark => Object.Below("Dark").Get<CanvasGroup>()!;

    /// <summary>Whoever can't wait sees all of it at once, and leaves with the next tap.</summary>
    void OnScreenTapped()
    {
        if (coming is { IsOver: false }) coming.Kill(complete: true);
        else if (coming is not null) Flow.DispatchTrigger(ZKMachinaTriggers.BackKey);
    }

    protected override IEnumerator? HideAnimation()
    {
        ZKBackKeyManager.Instance.RemoveAction(backKey);
        if (ScreenParams is RoomPresentationScreenParams room) room.HouseSystem.CompleteRoomPresentation(room.RoomId);
        if (board is not null)
        {
            yield return board.Rect.SlideYTo(Below(board), AwaySeconds).Ease(Ease.InQuad).For(Object).Unscaled().Play();
            Dusk.Leave(Object, Dark);
        }
        Object.Active = false;
    }

    protected override void OnDestroyed()
    {
        ZKBackKeyManager.Instance.RemoveAction(backKey);
        if (board is not null) ZKApp.Audio.TransitionToSnapshot("Map_Edit_Mode", 1);
    }

    [Template("Screens/RoomPresentation")]
    static SceneObject Screen()
    {
        var screen = Kit.Over(Paint.Dark);
        screen.Below("Dark").Get<CanvasGroup>()!.Alpha = 0;
        return screen.With(_ => new RoomPresentationScreen { UsesDefaultModal = false });
    }
}
