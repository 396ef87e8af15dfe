namespace Lunvik.Economy;

/// <summary>Where a draw takes its chance from.</summary>
public interface IRandomizerStrategy
{
    /// <summary>From 0 to max, both included.</summary>
    float GetRandomFloat(float max);
}

public sealed class UniformDistributionRandomizerStrategy : IRandomizerStrategy
{
    public float GetRandomFloat(float max) => Random.Value * max;
}
