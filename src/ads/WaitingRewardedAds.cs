namespace ZKQuorl.Ads;

/// <summary>Keeps the game's requests until there is somebody to answer them. From then on it passes them on.</summary>
sealed class WaitingRewardedAds : IRewardedAds
{
    sealed class Request(Func<IRewardedAds, IRewardedAdRequest> submit, Action? whenFinished) : IRewardedAdRequest
    {
        IRewardedAdRequest? submitted;
        bool isCancelled, isSubmitted;

        public void Submit(IRewardedAds ads)
        {
            if (isCancelled) return;
            isSubmitted = true;
            submitted = submit(ads);
            // It may have been ready, and no longer wanted, before the call came back.
            if (isCancelled) submitted.Cancel();
        }

        public void Cancel()
        {
            if (isCancelled) return;
            isCancelled = true;
            if (isSubmitted) submitted?.Cancel();
            else whenFinished?.Invoke();
        }
    }

    readonly List<Request> requests = [];
    IRewardedAds? ads;

    public IRewardedAdRequest GetRewardedAdRequest(AdLocation gameLocation, Action<IRewardedObject>? whenValid, Action? whenInvalidated, Action? whenFinished)
    {
        if (ads is not null) return ads.GetRewardedAdRequest(gameLocation, whenValid, whenInvalidated, whenFinished);
        var request = new Request(ads => ads.GetRewardedAdRequest(gameLocation, whenValid, whenInvalidated, whenFinished), whenFinished);
        requests.Add(request);
        return request;
    }

    public void PassOnTo(IRewardedAds ads)
    {
        this.ads = ads;
        foreach (var request in requests) request.Submit(ads);
        requests.Clear();
    }
}
