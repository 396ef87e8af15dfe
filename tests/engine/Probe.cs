namespace Engine.Tests;

/// <summary>Writes down which of its hooks ran, and when.</summary>
class Probe(List<string> log, string name = "") : Component
{
    public Action<string>? On { get; init; }

    void Note(string hook)
    {
        log.Add(name + hook);
        On?.Invoke(hook);
    }

    protected override void OnCreated() => Note("created");
    protected override void OnEnabled() => Note("enabled");
    protected override void OnStarted() => Note("started");
    protected override void OnUpdate() => Note("update");
    protected override void OnLateUpdate() => Note("late");
    protected override void OnDisabled() => Note("disabled");
    protected override void OnDestroyed() => Note("destroyed");
}
