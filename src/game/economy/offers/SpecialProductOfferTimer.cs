namespace Lunvik.SpecialProductOffer;

/// <summary>Counts down to the end of an offer. In its last hour it beats.</summary>
public sealed class SpecialProductOfferTimer : Component
{
    const float BeatSeconds = .5f, Beat = 1.06f;

    OfferTimeValues times;
    ZKStopWatch? timer;
    Tween? beating;

    public required Text timerText { get; init; }

    /// <summary>Raised when the time is over, and each second from then on.</summary>
    public event Action? Over;

    public void StartTimer(int startTimeInSec, int durationInSec)
    {
        StopTimer();
        times = new(startTimeInSec, durationInSec);
        UpdateTimerTextRecursive();
    }

    public void StopTimer()
    {
        timer?.Kill();
        beating?.Kill();
        (timer, beating) = (null, null);
    }

    void UpdateTimerTextRecursive()
    {
        int left = Math.Max(0, times.OfferRemainingTimeInSec);
        timerText.Value = left >= TimeLeft.Day ? TimeLeft.InWords(left) : TimeFormatter.GetFormattedRemaingTimeText(left, TimeFormatter.TimeFormat.HMS);
        if (left <= TimeLeft.Hour) beating ??= Object.ScaleTo(Beat, BeatSeconds).Ease(Ease.InOutQuad).Forever(backAndForth: true).Unscaled().Play();
        timer = GameStatus.Instance.TimerSystem.RunWithDelay(1, UpdateTimerTextRecursive);
        if (left == 0) Over?.Invoke();
    }

    protected override void OnDestroyed() => StopTimer();
}
