using ZKQuorl.Flow;

namespace Match3Base;

public static class WaysOn
{
    /// <summary>The button of that name sends this trigger.</summary>
    public static SceneObject Leading(this SceneObject popup, string button, ZKMachinaTriggers trigger)
    {
        popup.Below(button).Add(new ZKMachinaTriggerButton(trigger));
        return popup;
    }
}
