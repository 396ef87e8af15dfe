namespace Lunvik.Economy;

/// <summary>The rewards of one room in the order in which they are reached; the final one is the last.</summary>
public sealed class DecorationRewardBundleList(IGameDatabase database, IEnumerable<DecorationRewardBundleConfig> bundles)
{
    readonly List<DecorationRewardBundleConfig> bundles = [.. bundles.OrderBy(b => b.IsFinalRoomReward).ThenBy(b => b.Place?.Order)];

    public DecorationRewardBundleConfig? RoomConclusionReward => bundles.FindLast(b => b.IsFinalRoomReward);

    /// <summary>The first that was not given yet.</summary>
    public DecorationRewardBundleConfig? Next => bundles.Find(b => !WasClaimed(b));

    /// <summary>The one before it.</summary>
    public DecorationRewardBundleConfig? Current => bundles.TakeWhile(WasClaimed).LastOrDefault();

    bool WasClaimed(DecorationRewardBundleConfig bundle) => database.GetRewardDao(bundle.Name) is { WasClaimed: true };
}
