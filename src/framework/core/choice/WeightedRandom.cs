using System.Collections;

namespace ZKQuorl;

/// <summary>Draws a key as often as its weight says. The weights must stay as they are.</summary>
public sealed class WeightedRandom<T>(IReadOnlyDictionary<T, int> items) where T : notnull
{
    readonly int sumOfWeight = items.Values.Sum();

    /// <summary>Null (or zero) when no key has a weight. A seed other than -1 is set for all random numbers of the game.</summary>
    public T? GetItem(int seed = -1)
    {
        if (seed != -1) Random.Seed(seed);
        int drawn = Random.Range(0, sumOfWeight);
        foreach (var (key, weight) in items)
        {
            if (drawn < weight) return key;
            drawn -= weight;
        }
        return default;
    }
}

/// <summary>The same over a map whose key type isn't known.</summary>
public sealed class WeightedRandom(IDictionary items)
{
    readonly WeightedRandom<object> innerRandom = new(Copy(items));

    public object? GetItem(int seed = -1) => innerRandom.GetItem(seed);

    static Dictionary<object, int> Copy(IDictionary items)
    {
        Dictionary<object, int> copy = [];
        foreach (DictionaryEntry item in items) copy.Add(item.Key, (int)item.Value!);
        return copy;
    }
}
