/*
 * Pushes an action that does nothing when the banner starts, and removes that same instance when
 * the screen begins to hide.
 */
namespace Match3Base;

/// <summary>While the banner on its object shows, the back key does nothing.</summary>
public sealed class SpecialBackKeyBehaviourBanner : Component
{
    readonly ZKBackKeyAction swallowing = ZKBackKeyAction.Nothing();
    ZKMachinaScreenBase? screen;

    protected override void OnCreated()
    {
        screen = Get<ZKMachinaScreenBase>();
        if (screen is null) ZKDebug.LogError("Assertion Failed!");
    }

    protected override void OnStarted()
    {
        ZKBackKeyManager.Instance.PushAction(swallowing);
        if (screen is not null) screen.OnBeginHide += OnBeginHide;
    }

    void OnBeginHide() => ZKBackKeyManager.Instance.RemoveAction(swallowing);

    protected override void OnDestroyed()
    {
        // Covers a banner destroyed without hiding, or one without a screen; after a normal hide
        // the removal simply runs a second time.
        OnBeginHide();
        if (screen is not null) screen.OnBeginHide -= OnBeginHide;
    }
}
