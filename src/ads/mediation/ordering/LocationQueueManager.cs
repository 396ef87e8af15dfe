namespace ZKQuorl.Ads.Mediation;

public interface ILocationQueueManager
{
    void Init(IReadOnlyDictionary<AdLocation, LocationMediationConfig> config);
    IReadOnlyList<AdLocation> GetLocationPriority();
}

/// <summary>Which places get their ads first.</summary>
public sealed class LocationQueueManager : ILocationQueueManager
{
    List<AdLocation> locationPriorityQueue = [];

    public void Init(IReadOnlyDictionary<AdLocation, LocationMediationConfig> config) =>
        locationPriorityQueue = [.. config.OrderBy(static l => l.Value.InitialLoadPriority).Select(static l => l.Key)];

    public IReadOnlyList<AdLocation> GetLocationPriority() => locationPriorityQueue;
}
