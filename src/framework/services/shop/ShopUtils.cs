/*
 * Adds up maps from credit name to amount, either into a new map or into the first one.
 */
namespace ZKQuorl.Services;

public static class ShopUtils
{
    /// <summary>Both together; a credit in both brings the sum.</summary>
    public static Dictionary<string, double> ConcatCredits(IReadOnlyDictionary<string, double> creditA, IReadOnlyDictionary<string, double> creditB)
    {
        var all = new Dictionary<string, double>(creditA);
        AddCredits(all, creditB);
        return all;
    }

    /// <summary>
    /// Changes source itself; null adds nothing. A missing credit counts as 0: gold 5 plus gold 3
    /// and gem 1 gives gold 8 and gem 1.
    /// </summary>
    public static void AddCredits(Dictionary<string, double> source, IReadOnlyDictionary<string, double>? creditsToAdd)
    {
        foreach (var (name, amount) in creditsToAdd ?? new Dictionary<string, double>())
            source[name] = source.GetValueOrDefault(name) + amount;
    }
}
