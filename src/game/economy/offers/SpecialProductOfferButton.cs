/*
 * Puts a gift button with a countdown on the HUD. The countdown itself lives in the
 * SpecialProductOfferTimer that Build hangs on the clock; both timer calls find it below the HUD
 * element and hand over to it.
 */
using Lunvik.House;
using Lunvik.HUD;

namespace Lunvik.SpecialProductOffer;

public interface ISpecialProductOfferButton : IDeactivatableHudButton
{
    void StartTimer(int startTimeInSec, int durationInSec);
    void StopTimer();
}

/// <summary>Brings back the offer that runs, and says how long it still does.</summary>
public sealed class SpecialProductOfferButton() : DeactivatableHudButton(SpecialProductOfferButtonHudElementId), ISpecialProductOfferButton
{
    public const string SpecialProductOfferButtonHudElementId = "SpecialProductOfferButton";

    /// <summary>
    /// Searched for at each call, inactive objects included. While there is no element this is
    /// null, and a start or stop is dropped, not kept for later.
    /// </summary>
    SpecialProductOfferTimer? Timer => Element?.Object.GetInChildren<SpecialProductOfferTimer>(inactive: true);

    public void StartTimer(int startTimeInSec, int durationInSec) => Timer?.StartTimer(startTimeInSec, durationInSec);
    public void StopTimer() => Timer?.StopTimer();

    [Template("HUD/Offer")]
    static SceneObject Build()
    {
        var clock = Kit.Clock("", 230, 34).Hold(Anchor.UpperLeft, -10, -104);
        return Kit.IconButton("icons/gift", size: 116, part: .72f).Named("Offer")
            .With(clock.With(_ => new SpecialProductOfferTimer { timerText = clock.Text("Time") }))
            .OnDisplay(Anchor.UpperLeft, HouseButtons.Edge, -298, new(-320, 0));
    }
}
