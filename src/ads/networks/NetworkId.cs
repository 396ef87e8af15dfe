/*
 * Wraps a network's name as a dictionary key that can also be compared with plain text,
 * case-sensitive in both cases. The constructor refuses null and empty text, so only a default
 * value has a null Id.
 */
namespace ZKQuorl.Ads.Networks;

/// <summary>One network as the configuration names it, such as "applovin-1". Texts serve as well.</summary>
public readonly struct NetworkId : IEquatable<NetworkId>, IEquatable<string>
{
    public NetworkId(string id)
    {
        id.ThrowIfNullOrEmpty(nameof(id));
        Id = id;
    }

    public string Id { get; }

    public static implicit operator string(NetworkId id) => id.Id;
    /// <summary>
    /// Goes through the constructor, so converting an empty text throws.
    /// </summary>
    public static implicit operator NetworkId(string id) => new(id);
    public static bool operator ==(NetworkId one, NetworkId other) => one.Equals(other);
    public static bool operator !=(NetworkId one, NetworkId other) => !one.Equals(other);

    public bool Equals(NetworkId other) => Id == other.Id;
    public bool Equals(string? other) => Id == other;
    public override bool Equals(object? other) => other is NetworkId id ? Equals(id) : other is string text && Equals(text);
    /// <summary>
    /// A default value has no Id and hashes to 0 instead of throwing.
    /// </summary>
    public override int GetHashCode() => Id?.GetHashCode() ?? 0;
    public override string ToString() => Id ?? "";
}
