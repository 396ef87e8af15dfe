namespace Engine;

/// <summary>A button is heard when the player uses it.</summary>
public class DefaultSFXButton : Component
{
    public string defaultSFX { get; set; } = "sfx_interface_generic_button";

    protected override void OnCreated() => Get<Control>()!.Used += () => Sound.Cues?.Invoke(defaultSFX);
}

/// <summary>So is a toggle: once for each tap, however many others turn with it.</summary>
public sealed class DefaultSFXToggle : DefaultSFXButton;
