namespace ZKQuorl.Services;

/// <summary>Names credits and says how much of each a new player has.</summary>
public sealed class ZKCreditConfig : Asset
{
    public List<ZKSerialCredit> credits { get; init; } = [];
}

/// <summary>An amount of one credit: a start balance, a price, a grant.</summary>
public sealed record ZKSerialCredit
{
    public string Name { get; init; } = "";
    public int Type { get; init; }
    public double Value { get; init; }
}
