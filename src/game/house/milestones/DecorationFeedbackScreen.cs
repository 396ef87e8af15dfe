using System.Numerics;
using Lunvik.Core;
using Lunvik.HUD;
using ZKQuorl;
using ZKQuorl.Flow;

namespace Lunvik.House;

/// <summary>Daisies pop out of what is new and fly to the bar that leads to the room's next gift.</summary>
sealed class DecorationFeedbackScreen : NoBackKeyScreen
{
    const int Daisies = 10;
    const float Apart = .3f, Size = 112, PopSeconds = .4f, HopSeconds = .4f, FlySeconds = .5f, Hop = 60;

    protected override void OnStarted()
    {
        base.OnStarted();
        if (ScreenParams is not DecorationFeedbackScreenParams praise)
        {
            ZKDebug.LogError("Assertion Failed!");
            ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.BackKey);
            return;
        }
        var from = Object.Rect.ToLocal(Camera.Main!.ToScreen(praise.SlotPosition));
        var all = new Sequence();
        for (int i = 0; i < Daisies; i++) all.Insert(Apart * Random.Looks.Value, Fly(from, i % 2 == 0 ? 1 : -1));
        all.For(this).OnComplete(praise.FinishFeedbackAnimation).Play();
    }

    Sequence Fly(Vector2 from, int side)
    {
        var daisy = Kit.Picture("icons/daisy", Size).Hold(Anchor.Middle);
        Object.Add(daisy);
        (daisy.LocalScale, daisy.Rect.AnchoredPosition) = (Vector3.Zero, from);
        float aside = side * Random.Looks.Range(.5f, 1.7f) * Hop;
        Vector2 landed = from + new Vector2(aside, -Hop / 2);
        return Sequence.Of(
            daisy.ScaleTo(Random.Looks.Range(.75f, 1), PopSeconds).Ease(Ease.OutBack),
            Tween.Value(0f, 1f, HopSeconds, t => daisy.Rect.AnchoredPosition = Vector2.Lerp(from, landed, t) + new Vector2(0, Hop * 4 * t * (1 - t))),
            Sequence.Together(
                Tween.Value(0f, 1f, FlySeconds, t => daisy.Rect.AnchoredPosition = Vector2.Lerp(landed, Bar, t)).Ease(Ease.InQuad).OnStart(static () => ZKApp.Audio.PlaySound("sfx_customization_hud_beauty_points_float")),
                daisy.ScaleTo(.3f, FlySeconds).Ease(Ease.InQuad)))
            .Append(() =>
            {
                ZKApp.Audio.PlaySound("sfx_customization_hud_beauty_points_get");
                daisy.Destroy();
            });
    }

    /// <summary>It may still be on its way in.</summary>
    Vector2 Bar => HUDController.Instance.GetHUDElementById(HUDConstants.EXP_HOLDER) is { } bar && bar.Object.Find("Icon") is { } icon && icon.GetInParents<Canvas>() is { } canvas
        ? Object.Rect.ToLocal(canvas.ToScreen(icon.Position)) : new(0, Object.Rect.Height / 2);

    [Template("Screens/Feedback")]
    static SceneObject Build() => new SceneObject("Feedback") { Rect.Filling() }.With(_ => new DecorationFeedbackScreen { State = ZKMachinaStates.FEEDBACK, UsesDefaultModal = false });
}
