namespace Engine;

/// <summary>Turns slowly for ever, also while the game stands still.</summary>
public sealed class Turning : Component
{
    public float DegreesPerSecond { get; init; } = 10;

    protected override void OnUpdate() =>
        Object.LocalAngles = new(0, 0, (Object.LocalAngles.Z + DegreesPerSecond * Time.UnscaledDelta) % 360);
}
