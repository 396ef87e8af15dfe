/*
 * Holds one request for a rewarded ad as a state machine that goes from StandBy to Ready, then to
 * Showing or Invalidated, and ends in Finished. The mediator moves it to Ready or Invalidated. The
 * game gets it through whenReady and asks for the show with ShowAd, which raises
 * ShowAdRequestedEvent for the mediator to act on. Cancel and Shutdown end it early, and
 * whenFinished runs once at most, whichever way it ends.
 */
using ZKQuorl.Ads.Networks;
using ZKQuorl.Services;

namespace ZKQuorl.Ads.Mediation;

public enum RequestState { StandBy, Ready, Showing, Invalidated, Finished }

public sealed class ShowAdRequestedEventArgs(Action<bool> callback) : EventArgs
{
    public Action<bool> Callback { get; } = callback;
}

/// <summary>The game's wish for one ad: it waits, may be fulfilled, and ends.</summary>
public sealed class RewardedAdRequest(
    AdLocation gameLocation, AdLocation actualLocation, Action<IRewardedObject> whenReady, Action whenInvalidated, Action whenFinished)
    : IRewardedAdRequest, IRewardedObject
{
    static readonly PerWorld<RewardedAdRequest> dummy =
        new(static () => new(AdLocation.Default, AdLocation.Default, static _ => { }, static () => { }, static () => { }));

    /// <summary>The answer to all requests while there are no ads. It never becomes ready.</summary>
    public static RewardedAdRequest DummyAdRequest => dummy.Value;

    public event EventHandler<ShowAdRequestedEventArgs>? ShowAdRequestedEvent;

    public string ImpressionId { get; } = ZKAnalytics.GenerateUniqueString();
    /// <summary>The load whose ad it would get.</summary>
    public string? LoadId { get; set; }
    public RequestState CurrentState { get; private set; }
    public AdLocation GameLocation => gameLocation;
    public AdLocation ActualLocation => actualLocation;
    public NetworkId NetworkId { get; set; }
    public int BackfillIndex { get; set; }

    /// <summary>
    /// Only an open request is evaluated again; the mediator's Evaluate returns at once for one in
    /// another state.
    /// </summary>
    public bool IsOpen => CurrentState is RequestState.StandBy or RequestState.Ready;

    public void ChangeStateToReady(NetworkId networkId, int backfillIndex)
    {
        if (CurrentState != RequestState.StandBy)
        {
            Complain("READY");
            return;
        }
        (CurrentState, NetworkId, BackfillIndex) = (RequestState.Ready, networkId, backfillIndex);
        // Comes after state and network are set: the callback may call ShowAd at once, which needs
        // Ready and leads to a lookup by NetworkId.
        whenReady(this);
    }

    public void ShowAd(Action<bool> callback)
    {
        if (CurrentState != RequestState.Ready)
        {
            this.LogError("Tried to SHOW a not ready ad. Current state: {0}, AdLocation: {1}", CurrentState, actualLocation);
            return;
        }
        // Set before the event, so a second ShowAd from inside a handler is refused.
        CurrentState = RequestState.Showing;
        ShowAdRequestedEvent?.Invoke(this, new(callback));
        // The request ends once the show has been started, not when the ad closes. The outcome
        // reaches the game later, through callback.
        ChangeStateToFinish();
    }

    /// <summary>Ends a request whose ad is gone. One that still waits for its ad goes on waiting.</summary>
    public bool TryChangeStateToInvalidated()
    {
        if (CurrentState != RequestState.Ready)
        {
            if (CurrentState != RequestState.StandBy) Complain("INVALIDATED");
            return false;
        }
        // Changed before the callback: if whenInvalidated calls Cancel, the request finishes
        // there, and the ChangeStateToFinish below then does nothing.
        CurrentState = RequestState.Invalidated;
        whenInvalidated();
        ChangeStateToFinish();
        return true;
    }

    public void Cancel() => ChangeStateToFinish();

    public void Shutdown()
    {
        if (CurrentState == RequestState.Finished) this.LogError("Tried to SHUTDOWN a finished request. AdLocation: {0}", actualLocation);
        else ChangeStateToFinish();
    }

    void ChangeStateToFinish()
    {
        if (CurrentState == RequestState.Finished) return;
        // Set before whenFinished, so a Cancel from inside that callback returns at the check
        // above instead of running it again.
        CurrentState = RequestState.Finished;
        whenFinished();
    }

    void Complain(string state) => this.LogWarning("Unexpected state transition: From {0} to " + state + " for AdLocation {1}", CurrentState, actualLocation);
}
