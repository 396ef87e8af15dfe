namespace ZKQuorl.Ads;

public class AdEventArgs(AdLocation adLocation) : EventArgs
{
    public AdLocation Location { get; } = adLocation;
}

/// <summary>An ad for the place has come, or it's gone.</summary>
public sealed class AvailabilityChangedEventArgs(AdLocation adLocation, bool available) : AdEventArgs(adLocation)
{
    public bool Available { get; } = available;
}
