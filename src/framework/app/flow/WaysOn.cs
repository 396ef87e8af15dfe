namespace ZKQuorl.Flow;

public static class WaysOn
{
    /// <summary>The button of that name sends this trigger.</summary>
    public static SceneObject Leading(this SceneObject screen, string button, ZKMachinaTriggers trigger)
    {
        screen.Below(button).Add(new ZKMachinaTriggerButton(trigger));
        return screen;
    }
}
