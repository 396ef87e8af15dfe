/*
 * Shows the purse, a list of products to buy and a running log. Build does its work inside
 * Services.Show, so ZKApp's shop is read after the modules have been started. The component itself
 * makes the tiles and records their texts by credit; OnEnabled then fills them and starts to
 * listen for changes and log lines. Results of purchases and chosen log lines both end in Report.
 */
using System.Text.RegularExpressions;

namespace Lunvik.Gallery;

/// <summary>The purse, the shop and the reports of a running game.</summary>
sealed partial class ServicePage : Component
{
    const int Lines = 10;

    static readonly Dictionary<string, string> icons = new()
    {
        ["HC"] = "icons/gem", ["SC"] = "icons/coin", ["Lives"] = "icons/heart", ["inspiration"] = "icons/idea",
        ["in_remove_single"] = "boosters/mallet", ["in_remove_cross"] = "boosters/watering-can", ["in_remove_equal"] = "boosters/pinwheel",
    };

    readonly Queue<string> reports = new();
    readonly Dictionary<string, Text> amounts = [];
    Text log = null!;

    public static SceneObject Build() => Services.Show(() =>
    {
        // The component is created before its tree because Product and Balance are called on it.
        // ToArray runs Balance at once, so amounts is filled before OnEnabled reads it, and With
        // attaches this same instance.
        var page = new ServicePage();
        var products = ZKApp.Shop.Products.Select(page.Product).ToArray();
        var purse = icons.Select(i => page.Balance(i.Key, i.Value)).ToArray();
        return Kit.Panel(1720, 940,
            Kit.Grid(7, new(230, 98), 6, purse).At(40, 40),
            Kit.List(820, 720, 14, products).At(40, 170),
            Kit.Tray(800, 720, Kit.Sentence("", 30, 760).Aligned(Anchor.UpperLeft).Named("Log").At(20, 20)).At(880, 170)).Hold(Anchor.Middle, 0, 20).With(o =>
            {
                page.log = o.Text("Log");
                return page;
            });
    });

    SceneObject Balance(string credit, string icon)
    {
        var prize = Kit.Prize(icon, "0", 226);
        amounts[credit] = prize.GetInChildren<Text>()!;
        return prize;
    }

    SceneObject Product(ZKProduct product)
    {
        var button = Kit.Button(product.IAPPrice ?? "-", Look.Blue, 260, 92, letters: 40);
        button.Get<Button>()!.Clicked += () => ZKApp.Shop.BuyWithIAP(product, (succeeded, reason) => Report(succeeded ? "paid" : $"not paid: {reason}"));
        return Kit.Box("Offer", 780, 96, Kit.Label(product.Name.Replace('_', ' '), 40).Hold(Anchor.Left, 10), button.Named(product.Name).Hold(Anchor.Right, -10));
    }

    protected override void OnEnabled()
    {
        ZKApp.Credits.CreditChangedEvent += Show;
        Log.Written += Listen;
        foreach (var credit in amounts.Keys) Show(credit);
    }

    protected override void OnDisabled()
    {
        ZKApp.Credits.CreditChangedEvent -= Show;
        Log.Written -= Listen;
    }

    void Show(string credit)
    {
        // A change may concern a credit that has no tile here; it is passed over.
        if (amounts.TryGetValue(credit, out var amount)) amount.Value = ZKApp.Credits.GetCreditValue(credit).ToString("0");
    }

    void Listen(LogLine line)
    {
        // Noise goes first, since its pattern needs the underscore in transaction_id, which the
        // last Replace takes away. "[zk_gem_count]" becomes "gem count".
        if (line.Text.Contains("zk_") || line.Text.Contains("Saving"))
            Report(Noise().Replace(line.Text, "").Replace("zk_", "").Replace('_', ' '));
    }

    /// <summary>Line breaks, the sender and the long names of transactions.</summary>
    [GeneratedRegex(@"ZKLogs:|\n {3}|(fail_)?transaction_id=[^,]*,|[\[\]]")]
    private static partial Regex Noise();

    void Report(string text)
    {
        reports.Enqueue(text.Length > 100 ? text[..100] + "…" : text);
        // The eleventh report pushes out the first, so the log shows the latest ten with the
        // oldest on top.
        if (reports.Count > Lines) reports.Dequeue();
        log.Value = string.Join('\n', reports);
    }
}
