using System.Numerics;

namespace ZKQuorl;

/// <summary>Scales its object once for the height of the screen.</summary>
public sealed class AdjustScaleByResolution : Component
{
    public int targetResolution { get; init; } = 2272;
    /// <summary>In proportion, rather than in the three steps of the drawings' sizes.</summary>
    public bool linear { get; init; }

    protected override void OnStarted() => Scale();

    public void Scale()
    {
        float part = (float)Screen.Height / targetResolution;
        Object.LocalScale = new Vector3(linear ? part : part > .5f ? .25f : part > .25f ? .5f : 1);
    }
}
