/*
 * Checks who receives the back key and when touches reach a button, by feeding input events into a
 * simulated world one frame at a time. Back key actions form a stack above a default action.
 * ZKTouchLocker and TouchLocker both block touches, but they release differently, and a restart
 * through ZKApp must clear what is still held.
 */
namespace ZKQuorl.Tests;

public class TouchTests
{
    readonly World world = new();
    readonly List<string> log = [];

    void Escape() => world.Frame(.02f, [new(InputKind.KeyDown, Key: Key.Escape), new(InputKind.KeyUp, Key: Key.Escape)]);

    [Fact]
    public void TheBackKeyBelongsToWhoeverAskedLast()
    {
        ZKBackKeyManager.SetDefaultAction(() => log.Add("default"));
        ZKBackKeyManager.RegisterRecurringBackKeyEvent(() => log.Add("always"));
        ZKBackKeyManager.RegisterBackKeyEvent(() => log.Add("once"));
        var lost = new ZKBackKeyAction(() => log.Add("lost"));
        ZKBackKeyManager.Instance.PushAction(lost);
        ZKBackKeyManager.Instance.RemoveAction(lost);
        // Three presses give "once", "always", "always": the one-time action is on top and leaves
        // after use, the recurring one stays. The fourth press falls in the disabled phase and
        // logs nothing; the fifth finds the recurring action deregistered and reaches the default.
        for (int i = 0; i < 3; i++) Escape();
        ZKBackKeyManager.EnableHandleBackKey(false);
        Escape();
        ZKBackKeyManager.EnableHandleBackKey();
        ZKBackKeyManager.DeRegisterBackKeyEvent();
        Escape();
        Assert.Equal(["once", "always", "always", "default"], log);
    }

    [Fact]
    public void LocksKeepTouchesAway()
    {
        ZKTouchLocker.LockScreen();
        ZKTouchLocker.LockScreen(Template.At("defaultLockScreen"));
        Assert.False(Touches.Enabled);
        // One unlock ends both locks above, so these calls are not counted.
        ZKTouchLocker.UnlockScreen();
        Assert.True(Touches.Enabled && !ZKTouchLocker.isLocked);

        var pressed = 0;
        var button = new Button();
        button.Clicked += () => pressed++;
        new SceneObject("canvas") { new Canvas(), new SceneObject("button") { Rect.Filling(), button } }.Live();
        void Click() => world.Frame(.02f, [new(InputKind.Down, new(5, 5)), new(InputKind.Up, new(5, 5))]);
        Click();
        TouchLocker.Instance.LockScreen("a");
        TouchLocker.Instance.LockScreen("b");
        TouchLocker.Instance.UnlockScreen("a");
        // Locks here go by key: "a" is released but "b" still holds, so this click leaves pressed
        // at 1.
        Click();
        Assert.Equal(1, pressed);
        TouchLocker.Instance.UnlockScreen("b");
        Click();
        Assert.Equal(2, pressed);

        // A restart ends whoever would have let go.
        TouchLocker.Instance.LockScreen("c");
        ZKApp.Shutdown();
        world.Frame(.02f);
        Click();
        Assert.Equal((3, true), (pressed, Touches.Enabled));
    }
}
