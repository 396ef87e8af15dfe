namespace ZKQuorl.Ads.Networks;

/// <summary>What all networks have: an id, events in their own name, and promises under way. In which order those come is for each to say.</summary>
public abstract class NetworkWrapper(NetworkId networkInstanceId) : INetwork
{
    protected Promise? loadingAdPromise, showingAdPromise;

    public NetworkId NetworkInstanceId { get; } = networkInstanceId;

    public event EventHandler<AvailabilityChangedEventArgs>? AdAvailabilityChanged;
    public event EventHandler? AdOpened;
    public event EventHandler? AdStarted;
    public event EventHandler<AdEventArgs>? AdEnded;
    public event EventHandler<AdEventArgs>? AdRewarded;
    public event EventHandler<AdEventArgs>? AdClosed;
    public event EventHandler? AdClicked;

    public abstract Promise PrepareAd(AdLocation adLocation);
    public abstract Promise ShowAd(AdLocation adLocation);
    public abstract IReadOnlySet<AdLocation> GetAffectedLocations(AdLocation adLocation);

    protected void RaiseAvailability(AdLocation location, bool available) => AdAvailabilityChanged?.Invoke(this, new(location, available));
    protected void RaiseOpened() => AdOpened?.Invoke(this, EventArgs.Empty);
    protected void RaiseStarted() => AdStarted?.Invoke(this, EventArgs.Empty);
    protected void RaiseEnded(AdLocation location) => AdEnded?.Invoke(this, new(location));
    protected void RaiseRewarded(AdLocation location) => AdRewarded?.Invoke(this, new(location));
    protected void RaiseClosed(AdLocation location) => AdClosed?.Invoke(this, new(location));
    protected void RaiseClicked() => AdClicked?.Invoke(this, EventArgs.Empty);

    /// <summary>Forgets the promise before it settles: whoever hears of it may begin the next one.</summary>
    protected static void Resolve(ref Promise? promise)
    {
        var settled = promise;
        promise = null;
        settled?.Resolve();
    }

    protected static void Reject(ref Promise? promise, Exception reason)
    {
        var settled = promise;
        promise = null;
        settled?.Reject(reason);
    }

    protected static void Reject(ref Promise? promise, string reason) => Reject(ref promise, new ZKException(reason, ZKStatusCode.ERROR_OPERATION));

    /// <summary>Answers a show that can't take place.</summary>
    protected Promise Refuse(string reason)
    {
        this.LogError(reason);
        return Promise.Rejected(new InvalidOperationException(reason));
    }
}
