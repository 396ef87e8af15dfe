/*
 * Shows title, message and Hazel's mood for a purchase that succeeded or failed, as told by the
 * params that ShopPopup sends when the store has answered.
 */
namespace Lunvik.Shop;

/// <summary>Says whether a purchase has come about.</summary>
public sealed class ShopPurchaseConfirmation : TweenPopupBase
{
    public required LocalisedText titleText { get; init; }
    public required LocalisedText messageText { get; init; }
    public required Figure Hazel { get; init; }

    protected override void OnStarted()
    {
        // Missing or foreign params count as a failure, so success is claimed only when it was
        // stated.
        bool success = ScreenParams is ShopPurchaseConfirmationParams { success: true };
        // Both terms grow from this stem: a failure shows "purchase_failure_title" and
        // "purchase_failure_text".
        string how = success ? "purchase_success" : "purchase_failure";
        (titleText.Term, messageText.Term) = (how + "_title", how + "_text");
        Hazel.Show(success ? "proud" : "brave");
    }

    /// <summary>
    /// The success texts here are just a start; OnStarted replaces them.
    /// </summary>
    [Template("Screens/PurchaseAnswer")]
    static SceneObject Build() => Kit.Popup("purchase_success_title", 920, 690,
            Kit.Hero("hazel", "proud", 300).At(66, 160),
            Kit.Sentence("purchase_success_text", 56, 434).Named("Message").Aligned(Anchor.Left).Sized(434, 300).At(416, 160),
            Kit.Button("ok", height: 152).Named("OK").Hold(Anchor.Bottom, 0, 36))
        .With(p => new ShopPurchaseConfirmation
        {
            titleText = p.LocalisedText("Title"), messageText = p.LocalisedText("Message"), Hazel = p.GetInChildren<Figure>(inactive: true)!,
        })
        .Leading("OK", ZKMachinaTriggers.BackKey);
}
