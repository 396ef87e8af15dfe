using System.Diagnostics.CodeAnalysis;

namespace ZKQuorl;

public static partial class Extensions
{
    public static void ThrowIfNull([NotNull] this object? argument, string argumentName) =>
        ArgumentNullException.ThrowIfNull(argument, argumentName);

    public static void ThrowIfNullOrEmpty([NotNull] this string? argument, string argumentName)
    {
        if (string.IsNullOrEmpty(argument)) throw new ArgumentException("String null or empty: " + argumentName);
    }

    /// <summary>The value of the key; a missing one is made and kept.</summary>
    public static TValue Ensure<TKey, TValue>(this IDictionary<TKey, TValue> dictionary, TKey desiredKey, Func<TValue> createFunction)
    {
        if (!dictionary.TryGetValue(desiredKey, out var value)) dictionary[desiredKey] = value = createFunction();
        return value;
    }

    /// <summary>Shuffles with random numbers of its own, so that seeded levels stay the same.</summary>
    public static void Shuffle<T>(this IList<T> list)
    {
        var chance = new System.Random();
        for (int left = list.Count; left > 0; left--)
        {
            int j = chance.Next(left);
            (list[j], list[left - 1]) = (list[left - 1], list[j]);
        }
    }
}
