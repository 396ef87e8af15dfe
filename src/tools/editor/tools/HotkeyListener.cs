namespace Tools.Editor;

/// <summary>A key that does what a button does.</summary>
public sealed class HotkeyListener : Component
{
    public required Button Button { get; init; }
    public required Key Key { get; init; }

    protected override void OnUpdate()
    {
        if (Input.WentDown(Key) && Button.IsUsable) Button.Click();
    }
}
