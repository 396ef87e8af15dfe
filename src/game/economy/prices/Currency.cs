namespace Lunvik.Economy;

/// <summary>The credit in which something is paid.</summary>
public sealed class Currency
{
    public ZKCreditType CurrencyType;

    public Currency() { }
    public Currency(ZKCreditType currencyType) => CurrencyType = currencyType;

    /// <summary>Content says it by its name.</summary>
    public static Currency Parse(string name) => new(Enum.Parse<ZKCreditType>(name));
}
