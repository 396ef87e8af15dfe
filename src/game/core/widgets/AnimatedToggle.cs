namespace Lunvik.Core;

/// <summary>Lets the state machine on its object show whether something is on.</summary>
public sealed class AnimatedToggle : Component
{
    public void Toggle(bool isOn) => Get<StateMachine>()!.Set(isOn ? "ON" : "OFF");
}
