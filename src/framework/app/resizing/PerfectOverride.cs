namespace ZKQuorl;

/// <summary>How many pixels a unit takes between the smallest and the largest screen.</summary>
public sealed record PerfectOverride(int maxReferenceOrthographicSize, int minReferenceOrthographicSize, float minPPU = 100, float maxPPU = 200)
{
    public float GetReferenceOrthographicSize(int currentResolution) =>
        minPPU + (maxPPU - minPPU) * (currentResolution - minReferenceOrthographicSize) / (maxReferenceOrthographicSize - minReferenceOrthographicSize);
}
