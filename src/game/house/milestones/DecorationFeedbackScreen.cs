using System.Numerics;
using Lunvik.HUD;

namespace Lunvik.House;

/// <summary>Daisies pop out of what is new and fly to the bar that leads to the room's next gift.</summary>
sealed class DecorationFeedbackScreen : NoBackKeyScreen
{
    const int Daisies = 10;
    const float Apart = .3f, Size = 112, PopSeconds = .4f, HopSeconds = .4f, FlySeconds = .5f, Hop = 60;

    Tween? bump;

    protected override void OnStarted()
    {
        base.OnStarted();
        if (ScreenParams is not DecorationFeedbackScreenParams praise)
        {
            ZKDebug.LogError("Assertion Failed!");
            Flow.DispatchTrigger(ZKMachinaTriggers.BackKey);
            return;
        }
        // The camera may still be on its way back.
        Vector2 From() => Object.Rect.ToLocal(Camera.Main!.ToScreen(praise.SlotPosition));
        var all = new Sequence();
        for (int i = 0; i < Daisies; i++) all.Insert(Apart * Random.Looks.Value, Fly(From, i % 2 == 0 ? 1 : -1));
        all.For(this).OnComplete(praise.FinishFeedbackAnimation).Play();
    }

    Sequence Fly(Func<Vector2> from, int side)
    {
        var daisy = Kit.Picture("icons/daisy", Size).Hold(Anchor.Middle);
        Object.Add(daisy);
        daisy.LocalScale = Vector3.Zero;
        float aside = side * Random.Looks.Range(.5f, 1.7f) * Hop;
        Vector2 landed = default;
        return Sequence.Of(
            daisy.ScaleTo(Random.Looks.Range(.75f, 1), PopSeconds).Ease(Ease.OutBack).OnUpdate(() => daisy.Rect.AnchoredPosition = from()),
            Tween.Value(0f, 1f, HopSeconds, t => daisy.Rect.AnchoredPosition = landed = from() + new Vector2(aside * t, Hop * t * (3.5f - 4 * t))),
            Sequence.Together(
                Tween.Value(0f, 1f, FlySeconds, t => daisy.Rect.AnchoredPosition = Vector2.Lerp(landed, Bar, t)).Ease(Ease.InQuad).OnStart(static () => ZKApp.Audio.PlaySound("sfx_customization_hud_beauty_points_float")),
                daisy.ScaleTo(.3f, FlySeconds).Ease(Ease.InQuad)))
            .Append(() =>
            {
                ZKApp.Audio.PlaySound("sfx_customization_hud_beauty_points_get");
                daisy.Destroy();
                // A bump that began in the middle of another would end at another size.
                bump?.Kill(complete: true);
                bump = Icon?.PunchScale(new Vector3(.2f), .15f, swings: 1).Play();
            });
    }

    static SceneObject? Icon => HUDController.Instance.GetHUDElementById(HUDConstants.EXP_HOLDER)?.Object.Below("Icon");

    /// <summary>Where the bar is now: it may still be sliding in.</summary>
    Vector2 Bar => Icon is { } icon && icon.GetInParents<Canvas>() is { } canvas ? Object.Rect.ToLocal(canvas.ToScreen(icon.Position)) : new(0, Object.Rect.Height / 2);

    [Template("Screens/Feedback")]
    static SceneObject Build() => new SceneObject("Feedback") { Rect.Filling() }.With(_ => new DecorationFeedbackScreen { State = ZKMachinaStates.FEEDBACK, UsesDefaultModal = false });
}
