/*
 * Wraps a dictionary so that lookups and enumeration go straight to it, while changes through the
 * wrapper throw NotSupportedException. Nothing is copied, so whoever holds the inner map can still
 * change what readers see here.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace ZKQuorl;

/// <summary>A map to look at. It shows what others change in the map behind it.</summary>
public sealed class ReadOnlyDictionary<TKey, TValue>(IDictionary<TKey, TValue> dict) : IDictionary<TKey, TValue> where TKey : notnull
{
    /// <summary>
    /// The field hides the constructor parameter of the same name, so the members use the checked
    /// reference and a null map fails at construction, not at the first read.
    /// </summary>
    readonly IDictionary<TKey, TValue> dict = dict ?? throw new ArgumentNullException(nameof(dict));

    /// <summary>
    /// A missing key is left to the inner map; a Dictionary throws KeyNotFoundException.
    /// </summary>
    public TValue this[TKey key] { get => dict[key]; set => throw ReadOnly(); }
    public ICollection<TKey> Keys => dict.Keys;
    public ICollection<TValue> Values => dict.Values;
    public int Count => dict.Count;
    public bool IsReadOnly => true;

    public bool ContainsKey(TKey key) => dict.ContainsKey(key);
    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value) => dict.TryGetValue(key, out value);
    public bool Contains(KeyValuePair<TKey, TValue> item) => dict.Contains(item);
    public IEnumerator<KeyValuePair<TKey, TValue>> GetEnumerator() => dict.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => dict.GetEnumerator();

    public void Add(TKey key, TValue value) => throw ReadOnly();
    public void Add(KeyValuePair<TKey, TValue> item) => throw ReadOnly();
    public bool Remove(TKey key) => throw ReadOnly();
    public bool Remove(KeyValuePair<TKey, TValue> item) => throw ReadOnly();
    public void Clear() => throw ReadOnly();
    public void CopyTo(KeyValuePair<TKey, TValue>[] array, int arrayIndex) => throw ReadOnly();

    /// <summary>
    /// Returns the exception instead of throwing it, so that each caller can be a throw expression,
    /// which fits whatever type the member returns.
    /// </summary>
    static NotSupportedException ReadOnly() => new("This map can only be read.");
}
