namespace Lunvik.QA;

/// <summary>While it's there, the game behind the tools can't be touched, and the back key puts the tools away.</summary>
public sealed class QAToolsTouchLocker : Component
{
    readonly ZKBackKeyAction backKey;

    public QAToolsTouchLocker() => backKey = new(() => Object.Active = false, shouldPopAutomatically: false);

    public Template? touchLocker { get; init; }

    protected override void OnEnabled()
    {
        if (touchLocker is not null) ZKTouchLocker.LockScreen(touchLocker);
        ZKBackKeyManager.Instance.PushAction(backKey);
    }

    protected override void OnDisabled()
    {
        ZKBackKeyManager.Instance.RemoveAction(backKey);
        ZKTouchLocker.UnlockScreen();
    }
}
