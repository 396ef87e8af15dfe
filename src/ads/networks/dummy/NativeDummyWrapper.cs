/*
 * Serves native ads from fixed texts and pictures, without timers or a kit. PrepareAd marks a
 * place as ready at once; ShowAd fills the caller's view, takes the mark away and keeps the view;
 * ClearAd finds that view again by its place. After a show the place counts as unavailable until
 * it is marked again.
 */
namespace ZKQuorl.Ads.Networks;

#pragma warning disable CS0067 // Its ads neither load nor fail, and nobody clicks on them.

/// <summary>Fills any view with an ad that says what it is.</summary>
public sealed class NativeDummyWrapper : INativeNetwork
{
    const string Media = "scenes/garden", Icon = "pieces/pear";

    readonly HashSet<AdLocation> prepared = [];
    readonly Dictionary<AdLocation, NativeAdObject> showingAdsByLocation = [];

    public event EventHandler<AvailabilityChangedEventArgs>? AdAvailabilityChanged;
    public event EventHandler<NativeAdEventArgs>? AdLoaded;
    public event EventHandler<NativeAdEventArgs>? AdLoadFailed;
    public event EventHandler<NativeAdEventArgs>? AdImpression;
    public event EventHandler<NativeAdEventArgs>? AdImpressionFailed;
    public event EventHandler<NativeAdEventArgs>? AdClicked;

    public NetworkId NetworkId => DummyNetworkInitializer.NETWORK_ID;

    public bool HasAvailableAd(AdLocation adLocation) => prepared.Contains(adLocation);

    public void PrepareAd(AdLocation adLocation)
    {
        this.Log("Prepare Ad - adLocation: {0}", adLocation);
        // Preparing a ready place again raises no event.
        if (!HasAvailableAd(adLocation)) SetNativeAvailability(adLocation, true);
    }

    public void SetNativeAvailability(AdLocation adLocation, bool available)
    {
        if (available) prepared.Add(adLocation);
        else prepared.Remove(adLocation);
        // Raised after the set has changed, so a listener that asks HasAvailableAd gets the new
        // answer. It goes out even if nothing changed.
        AdAvailabilityChanged?.Invoke(this, new(adLocation, available));
    }

    /// <summary>
    /// Doesn't ask whether the place was prepared: the view is filled either way.
    /// </summary>
    public NativeAdObject ShowAd(AdLocation adLocation, NativeAdObject adObject)
    {
        adObject.Set("Also, Zelkor Rules", "Dummy Social", "You are seeing an ad!", "Dummy Sponsored", "Dummy CTA", "Dummy Choices", null);
        SetImages(adObject, Sprite.At(Icon), Sprite.At(Media));
        if (adObject.MediaView is { } media) media.Colour = Colour.White;
        SetNativeAvailability(adLocation, false);
        // Assigned by key, so a second show at one place replaces the view kept there instead of
        // throwing.
        return showingAdsByLocation[adLocation] = adObject;
    }

    public void ClearAd(AdLocation adLocation)
    {
        // Only the pictures are emptied; the texts stay. A place without a kept view is ignored,
        // as on a second ClearAd.
        if (showingAdsByLocation.Remove(adLocation, out var view)) SetImages(view, null, null);
    }

    static void SetImages(NativeAdObject adObject, Sprite? icon, Sprite? media)
    {
        // A view may lack either part, which is then skipped.
        if (adObject.IconImage is { } iconImage) iconImage.Sprite = icon;
        if (adObject.MediaView is { } mediaImage) mediaImage.Sprite = media;
    }
}
