namespace Lunvik.Economy;

/// <summary>Numbers of the economy that can be changed from outside. What is -1 stays as it is built in.</summary>
public sealed class EconomyRemoteEntry
{
    public const int BuiltIn = -1;

    /// <summary>No price or prize from outside is larger, or sums of them would turn negative.</summary>
    public const int Most = 1_000_000;

    public int EndgameSCPerSpecialPiece = BuiltIn;
    public int Match3WinSCReward = BuiltIn;
    public int InRemoveSinglePrice = BuiltIn;
    public int InRemoveCrossPrice = BuiltIn;
    public int PreRowColumnPrice = BuiltIn;
    public int PreDoubleArea2Price = BuiltIn;
    public int PreArea2RemoveEqualPrice = BuiltIn;
    public int LifeRefillPrice = BuiltIn;
    public int RedecorateDiscount = BuiltIn;

    /// <summary>A negative number is no price and no prize: what is built in stays.</summary>
    public static int Choose(int? changed, int builtIn) => changed is >= 0 ? Math.Min(changed.Value, Most) : builtIn;
}

public interface IEconomyRemoteConfig
{
    EconomyRemoteEntry? GetEconomyRemoteEntry();
}

public sealed class EconomyRemoteConfig() : RemoteConfigBase<EconomyRemoteEntry>(LunvikConstants.ECONOMY_REMOTE_CONFIG_KEY), IEconomyRemoteConfig
{
    public EconomyRemoteEntry? GetEconomyRemoteEntry() => GetRemoteValues();
}
