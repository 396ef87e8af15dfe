/*
 * Finds the sprite for a credit type in a list that is loaded as an asset from Resources.
 */
namespace Lunvik.Economy;

/// <summary>The picture of every credit.</summary>
public sealed class CurrencyIconConfig : Asset
{
    public List<CreditIcon> CreditIcons = [];

    public static CurrencyIconConfig? Instance
    {
        // Null gets past the assertion to the caller, so rewards read it with "?.".
        get
        {
            var config = Resources.Load<CurrencyIconConfig>("Credits/CurrencyIconConfig");
            ZKDebug.Assert(config is not null, "Assertion Failed!");
            return config;
        }
    }

    /// <summary>
    /// The first match counts; a type without an entry gives null.
    /// </summary>
    public Sprite? GetIcon(ZKCreditType creditType) => CreditIcons.Find(i => i.CreditType == creditType)?.Icon;
}

public sealed class CreditIcon
{
    public ZKCreditType CreditType;
    public Sprite? Icon;
}
