using ZKQuorl.Ads.Networks;

namespace ZKQuorl.Ads.Mediation;

/// <summary>One load for one place, from the first network to the first ad, or to the end of them all.</summary>
sealed class Waterfall<T> where T : INetwork
{
    public required IReadOnlyDictionary<NetworkId, NetworkMediationConfig> Configs { get; init; }
    public required IReadOnlyList<T> Networks { get; init; }
    public required AdLocation Location { get; init; }
    public required ITimerFactory Timers { get; init; }
    public required ITimeService Clock { get; init; }
    public required Complaints Complaints { get; init; }
    public required NetworkLoadRequestedCallback<T> Requested { get; init; }
    public required NetworkLoadCompletedCallback<T> Completed { get; init; }

    readonly Promise<int> result = new();
    int started, loading;

    public Promise<int> Start()
    {
        AskNext();
        return result;
    }

    void AskNext()
    {
        if (started < Networks.Count)
        {
            loading++;
            new Attempt(this, started++).Start();
        }
        else EndIfAllHaveFailed();
    }

    // The last network may fail while an earlier one is still loading.
    void EndIfAllHaveFailed()
    {
        if (loading == 0) result.Reject("Rejected all {0} networks".FormatInvariant(Networks.Count));
    }

    /// <summary>One network's turn. It may go on after the next one's has begun.</summary>
    sealed class Attempt
    {
        readonly Waterfall<T> load;
        readonly T network;
        readonly int index;
        readonly ITimer abort, tryNext;
        DateTime begun;

        public Attempt(Waterfall<T> load, int index)
        {
            (this.load, this.index, network) = (load, index, load.Networks[index]);
            var config = load.Configs[network.NetworkInstanceId];
            abort = load.Timers.CreateTimer((float)config.SecondsToAbortCache, () => Fail(null));
            tryNext = load.Timers.CreateTimer((float)config.SecondsToTryNext, MoveOn);
        }

        TimeSpan Elapsed => load.Clock.UtcNow() - begun;

        public void Start()
        {
            load.Requested(network, index, load.Location);
            tryNext.Start();
            abort.Start();
            begun = load.Clock.UtcNow();
            network.AdAvailabilityChanged += Hear;
            try { network.PrepareAd(load.Location).Then(Succeed, Refuse); }
            catch (Exception e) { Refuse(e); }
        }

        /// <summary>Some networks only say whether there is an ad, and leave the load itself open.</summary>
        void Hear(object? sender, AvailabilityChangedEventArgs answer)
        {
            if (answer.Location != load.Location) return;
            if (answer.Available) Succeed();
            else Refuse(new IOException("{0} has no ad for {1}".FormatInvariant(network.NetworkInstanceId, load.Location)));
        }

        void End()
        {
            abort.Stop();
            network.AdAvailabilityChanged -= Hear;
            load.loading--;
        }

        void Succeed()
        {
            // Whoever was given up comes too late.
            if (!abort.IsActive) return;
            if (tryNext.IsActive) tryNext.Stop();
            End();
            load.Complaints.Forget((network.NetworkInstanceId, load.Location));
            load.Completed(network, index, true, Elapsed, load.Location, false);
            load.result.Resolve(index);
        }

        void Refuse(Exception reason)
        {
            load.Complaints.Say((network.NetworkInstanceId, load.Location), reason.Message);
            Fail(Elapsed);
        }

        /// <param name="loadTime">None when it was given up.</param>
        void Fail(TimeSpan? loadTime)
        {
            if (!abort.IsActive) return;
            End();
            load.Completed(network, index, false, loadTime, load.Location, aborted: loadTime is null);
            if (tryNext.IsActive) MoveOn();
            else load.EndIfAllHaveFailed();
        }

        void MoveOn()
        {
            tryNext.Stop();
            load.AskNext();
        }
    }
}
