using System.Globalization;
using Lunvik.Economy;
using Lunvik.SpecialProductOffer;

namespace Career;

/// <summary>
/// Writes down every movement of the player's purse beside the game, and what it was for. What the game has stored
/// must follow from that: each thing in it paid for once, each reward received once.
/// </summary>
sealed class Books : IPlayerEvents
{
    /// <summary>What the moves that are left of a won level bring.</summary>
    public const string Bonus = "bonus";
    const string Gift = "gift: ";

    sealed record Entry(string For, ZKCreditType Credit, int Amount, string Reason);

    /// <summary>Lives come and go by themselves.</summary>
    static readonly ZKCreditType[] purse = [.. Enum.GetValues<ZKCreditType>().Except([ZKCreditType.Lives, ZKCreditType.infinity_lives])];

    readonly string file;
    readonly List<Entry> entries = [];

    public Books(string folder)
    {
        file = Path.Combine(folder, "books.txt");
        if (!File.Exists(file)) return;
        foreach (var line in File.ReadAllLines(file))
            if (line.Split('|') is [var what, var credit, var amount, var reason, "."]) entries.Add(new(what, Enum.Parse<ZKCreditType>(credit), int.Parse(amount), reason));
        // The last line may have been cut short.
        WholeFile.Write(file, entries.Select(Line));
    }

    /// <summary>What the next movements are for.</summary>
    public string For { private get; set; } = "";

    /// <summary>Whatever comes of it is a gift, which the player may have once.</summary>
    public void Give(string what, Action give)
    {
        string before = For;
        For = Gift + what;
        give();
        For = before;
    }

    public bool Collects { set { } }
    public void SetUserProperty(string name, string value) { }
    public void SetScreen(string screen, string screenClass) { }

    public void Log(string name, IReadOnlyList<KeyValuePair<string, object>> parameters)
    {
        if (name != "zk_virtual_transaction") return;
        var values = parameters.ToDictionary(p => p.Key, p => p.Value);
        Write(new(For, Enum.Parse<ZKCreditType>((string)values["transaction_credit"]), Convert.ToInt32(values["credit_delta"], CultureInfo.InvariantCulture), (string)values["transaction_source"]));
    }

    void Write(Entry entry)
    {
        entries.Add(entry);
        File.AppendAllText(file, Line(entry) + "\n");
    }

    static string Line(Entry entry) => $"{entry.For}|{entry.Credit}|{entry.Amount}|{entry.Reason}|.";

    /// <summary>Compares the purse with what is stored. Everything that is wrong comes back.</summary>
    public List<string> Check()
    {
        List<string> problems = [];
        foreach (var credit in purse)
        {
            int there = GameStatus.Instance.CreditsSystem.GetCreditAmount(credit);
            int expected = Start(credit) + Levels(credit) + Decorations(credit) + Rewards(credit) + Products(credit) + Offers(credit);
            // What is bought and used in a level is stored with whatever is stored next, and a bonus after its win; a killed game may have forgotten the last, price and all.
            var others = entries.FindAll(e => e.Credit == credit && (e.Reason is "OutOfMoves" or "booster_controller" || e.For == Bonus || IsGift(e)));
            int lost = Enumerable.Range(0, others.Count + 1).FirstOrDefault(n => expected + others.SkipLast(n).Sum(e => e.Amount) == there, -1);
            if (lost < 0) problems.Add($"{credit}: there are {there}, but {expected + others.Sum(e => e.Amount)} follow from what the player has done");
            foreach (var entry in others.TakeLast(Math.Max(0, lost))) Write(entry with { Amount = -entry.Amount });
        }
        // One that was lost with the game has been taken out again.
        problems.AddRange(entries.Where(static e => IsGift(e) && purse.Contains(e.Credit)).GroupBy(static e => (e.For, e.Credit))
            .Where(static g => g.Sum(static e => Math.Sign(e.Amount)) > 1).Select(static g => $"{g.Key.For} was given twice"));
        return problems;
    }

    static bool IsGift(Entry entry) => entry.For.StartsWith(Gift, StringComparison.Ordinal);

    int Start(ZKCreditType credit) => (int)Resources.LoadAll<ZKCreditConfig>("ZKShop").SelectMany(c => c.credits).First(c => c.Name == credit.ToString()).Value;

    /// <summary>What was last noted for it: an earlier attempt was lost together with what it was for.</summary>
    int Last(string what, ZKCreditType credit, string reason) => entries.FindLast(e => e.For == what && e.Credit == credit && e.Reason == reason)?.Amount ?? 0;

    int Levels(ZKCreditType credit) =>
        Enumerable.Range(0, GameStatus.Instance.ProgressionSystem.match3System.GetMatch3Level()).Sum(level => Last($"level {level}", credit, "Match3"));

    int Decorations(ZKCreditType credit) =>
        GameDatabase.GetInstance().GetInventoryTable().Sum(row => Last($"{row.DecorationId} for {row.SlotId}", credit, "CATALOG"));

    int Rewards(ZKCreditType credit) => BundleResources.LoadAllAssets<DecorationRewardBundleConfig>("decoration-reward-config-bundle")
        .Where(b => GameDatabase.GetInstance().GetRewardDao(b.Name) is { WasClaimed: true })
        .SelectMany(b => b.Rewards).Where(r => r is CreditReward money && money.Credit == credit || r is Match3BoosterReward help && help.Booster.Credit == credit).Sum(r => r.Amount);

    int Products(ZKCreditType credit) => ZKApp.Shop.Products.Sum(product => product.PurchaseCount * (
        Amount(product.CreditsToReceive, credit) + Amount(product.BonusToReceive, credit) - product.CreditPaymentMethods.Take(1).Sum(p => Amount(p.Credits, credit))));

    int Offers(ZKCreditType credit) => Career.Offers.All.Where(static o => SpecialProductOfferModel.WasSpecialProductOfferBought(o.Key))
        .SelectMany(static o => o.Value.rewards!).Where(r => r.Type == credit).Sum(static r => r.Amount);

    static int Amount(IReadOnlyDictionary<string, double> credits, ZKCreditType credit) => (int)credits.GetValueOrDefault(credit.ToString());

    /// <summary>All that ever came and went.</summary>
    public int Sum(ZKCreditType credit) => Start(credit) + entries.Where(e => e.Credit == credit).Sum(e => e.Amount);
}
