using System.Numerics;

namespace Lunvik.House;

/// <summary>A picture is never quite still, as if somebody held the page.</summary>
sealed class Drift : Component
{
    const float Seconds = 11, Nearer = .05f;

    public required SceneObject View { get; init; }

    /// <summary>The nearer, the further.</summary>
    public required (Rect Layer, float Way)[] Parts { get; init; }
    public int Side { get; init; }
    public bool ComesNearer { get; init; }

    float time;

    /// <summary>Before it's seen it's painted as near as it will come, and so not anew all the way there.</summary>
    protected override void OnCreated()
    {
        if (ComesNearer) View.LocalScale = new(1 + Nearer);
    }

    protected override void OnUpdate()
    {
        time += Time.UnscaledDelta;
        float way = -MathF.Cos(time / Seconds * MathF.PI);
        if (ComesNearer) View.LocalScale = new(1 + Nearer * (way + 1) / 2);
        else
            foreach (var (layer, reach) in Parts) layer.AnchoredPosition = new Vector2(way * Side * reach, 0);
    }
}
