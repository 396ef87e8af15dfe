namespace ZKQuorl.Ads;

/// <summary>A place in the game where an ad can be seen.</summary>
public readonly record struct AdLocation : IEquatable<string>
{
    /// <summary>Serves all places that the configuration doesn't name.</summary>
    public static readonly AdLocation Default = new("defaultScreen");

    public AdLocation(string name)
    {
        name.ThrowIfNullOrEmpty(nameof(name));
        Name = name;
    }

    public string Name { get; }

    public bool Equals(string? name) => Name == name;
    public override string ToString() => Name;
}
