/*
 * Smooths the unscaled frame time into a frame rate, written anew with each update, and reads the
 * process's working set only when more than RefreshRateInSeconds has gathered.
 */
namespace ZKQuorl;

/// <summary>Shows how fast the game runs and how much memory it holds.</summary>
public sealed class PerformanceDebugUI : Component
{
    float smoothDeltaTime, accumulatedTime;

    public required Text FpsText { get; init; }
    public required Text MemoryText { get; init; }
    public float RefreshRateInSeconds { get; init; } = 2;
    public float SmoothFactor { get; init; } = .1f;

    protected override void OnStarted()
    {
        ShowFrames(0);
        ShowMemory();
    }

    protected override void OnUpdate()
    {
        // Moves by SmoothFactor towards the newest frame time. It starts from 0, so at a steady 20
        // ms the first update holds 2 ms and shows 500 fps before it settles near 50.
        smoothDeltaTime += (Time.UnscaledDelta - smoothDeltaTime) * SmoothFactor;
        ShowFrames(smoothDeltaTime > 0 ? 1 / smoothDeltaTime : 0);
        accumulatedTime += Time.UnscaledDelta;
        if (accumulatedTime <= RefreshRateInSeconds) return;
        accumulatedTime = 0;
        ShowMemory();
    }

    void ShowFrames(float fps) => FpsText.Value = "{0:0.} fps ({1:0.0} ms)".FormatInvariant(fps, smoothDeltaTime * 1000);
    void ShowMemory() => MemoryText.Value = "{0:0.0} Mb".FormatInvariant(Environment.WorkingSet * .000001);
}
