namespace Engine;

/// <summary>Everything that runs: scenes, routines, time, chance. One is current at a time; each test starts a new one.</summary>
public sealed partial class World
{
    [ThreadStatic] static World? current;

    public static World Current => current ?? throw new InvalidOperationException("no World has been started on this thread");

    internal Generator Rules { get; } = new(Environment.TickCount);
    internal Generator Looks { get; } = new(Environment.TickCount);

    public World() => current = this;
}
