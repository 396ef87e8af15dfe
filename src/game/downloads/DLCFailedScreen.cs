namespace Lunvik.DLC;

/// <summary>A house couldn't be fetched. What did arrive stays, so another try goes on from there.</summary>
sealed class DLCFailedScreen : TweenPopupBase
{
    public required Button Retry { get; init; }

    protected override void OnStarted() => Retry.Clicked += () => Flow.DispatchTrigger(ZKMachinaTriggers.DLCOnDemand, ScreenParams);

    [Template("Screens/DownloadFailed")]
    static SceneObject Build() => Build(Disk.IsFull ? "download_no_room" : "download_failed");

    static SceneObject Build(string reason) => Kit.Popup(reason, 880, 730,
            Kit.Hero("basil", "basil-worry", 300).At(73, 172),
            Kit.Sentence(reason + "_text", 50, 400).Sized(400, 240).Aligned(Anchor.Left).Hold(Anchor.Left, 414, 43),
            Kit.Button("level_retry", width: 430, height: 138).Named("Retry").Hold(Anchor.Bottom, 0, 59))
        .WithCross()
        .With(p => new DLCFailedScreen { Retry = p.Button("Retry") })
        .Leading("Close", ZKMachinaTriggers.BackKey);
}
