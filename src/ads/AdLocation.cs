namespace ZKQuorl.Ads;

/// <summary>A place in the game where an ad can be seen.</summary>
public readonly record struct AdLocation(string Name)
{
    public static readonly AdLocation Default = new("defaultScreen");

    public override string ToString() => Name;
}
