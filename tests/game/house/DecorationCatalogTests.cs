using Lunvik.Economy;
using Lunvik.House;
using Lunvik.Persistence;
using ZKQuorl.Services;

namespace Game.Tests.House;

public sealed class DecorationCatalogTests : IDisposable
{
    static readonly DecorationCategoryConfig sofas = new(), lamps = new();

    readonly Player player = new();

    public void Dispose() => player.Dispose();

    static DecorationConfig Sofa(int width = 2, int length = 3, params (int Level, ZKCreditType Currency)[] prices) => new()
    {
        Name = "Sofa", Category = sofas, Size = new(width, length), PriceInfo = [.. prices.Select(p => new DecorationPriceInfo(p.Level, p.Currency))],
    };

    [Fact]
    public void A_place_takes_what_fits_its_kind_its_size_and_its_purse()
    {
        var sofa = Sofa(prices: [(2, ZKCreditType.SC), (9, ZKCreditType.HC)]);
        SlotFilter Filter(DecorationSize size = default, int from = 1, int to = 5, DecorationCategoryConfig? category = null, params ZKCreditType[] currencies) => new()
        {
            Categories = [category ?? sofas], MaxSize = size, PriceLevelRange = new(from, to), Currencies = [.. currencies.Select(c => new Currency(c))],
        };
        Assert.True(Filter().Accepts(sofa));
        Assert.True(Filter(new(0, 1)).Accepts(sofa));
        Assert.True(Filter(new(2, 3)).Accepts(sofa));
        Assert.False(Filter(new(3, 2)).Accepts(sofa));
        Assert.False(Filter(category: lamps).Accepts(sofa));
        Assert.False(Filter(from: 3, to: 8).Accepts(sofa));
        // The currency of one price and the level of the other.
        Assert.True(Filter(from: 5, to: 9, currencies: ZKCreditType.SC).Accepts(sofa));
        Assert.False(Filter(currencies: ZKCreditType.inspiration).Accepts(sofa));
        Assert.False(new SlotFilter { PriceLevelRange = new(1, 9) }.Accepts(sofa));
        Assert.False(Filter().Accepts(Sofa()));
    }

    [Fact]
    public void Decorations_are_the_same_for_all_who_ask_and_can_be_hidden_from_outside()
    {
        player.Remote.Values["Decoration"] = """{ "catalogVisibility": [{ "decorationId": "PearlSofa", "showInCatalog": false }] }""";
        var decorations = new DecorationSystem(player.Database);
        var source = new ResourcesDecorationSource(decorations);
        var catalogue = new DecorationCatalog(new DecorationRemoteConfig("Decoration"));
        catalogue.AddSource(source);

        var filter = new SlotFilter { Categories = [Resources.Load<DecorationCategoryConfig>("categoriesbundle/Sofa")!], PriceLevelRange = new(1, 3) };
        Assert.Equal(["GardenDaybed", "PearlSofa", "SweetheartSofa"], catalogue.GetDecorations(filter).Select(d => d.Config.Id).Order());
        var pearl = catalogue.GetDecoration("PearlSofa")!;
        Assert.Same(pearl, catalogue.GetDecorations(filter).Single(d => d.Config.Id == "PearlSofa"));
        Assert.False(pearl.IsVisibleInCatalog);
        Assert.True(new DecorationStatus(pearl, IsAvailable: true, false, false).IsVisibleInCatalog);
        Assert.Null(catalogue.GetDecoration("Nothing"));

        decorations.UnlockDecorations([pearl]);
        Assert.True(pearl.IsNew && decorations.IsDecorationNew("PearlSofa") && !decorations.IsDecorationLocked("PearlSofa"));
        List<DecorationModel> looksAt = [pearl, catalogue.GetDecoration("GardenDaybed")!];
        decorations.MarkDecorationsAsSeen(looksAt);
        Assert.Equal(("PearlSofa", false, false), (Assert.Single(looksAt).Config.Id, pearl.IsNew, decorations.IsDecorationNew("PearlSofa")));

        player.Remote.Values["Decoration"] = """{ "catalogVisibility": [{ "decorationId": "PearlSofa" }, { "decorationId": "PearlSofa" }] }""";
        Assert.Empty(new DecorationRemoteConfig("Decoration").GetDecorationsCatalog());
    }
}
