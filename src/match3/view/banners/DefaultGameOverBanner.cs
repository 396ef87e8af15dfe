using System.Collections;

namespace Match3Base;

/// <summary>No move is possible any more. It is seen for a while before the way on opens.</summary>
public sealed class DefaultGameOverBanner : TweenPopupBase
{
    public float OnScreenTimeInSeconds { get; init; } = 1;

    protected override IEnumerator? ShowAnimation()
    {
        yield return base.ShowAnimation();
        ZKTouchLocker.LockScreen();
        bool isComplete = false;
        ZKTimer.RunWithDelay(OnScreenTimeInSeconds, () =>
        {
            ZKTouchLocker.UnlockScreen();
            isComplete = true;
        });
        yield return Wait.Until(() => isComplete);
    }
}
