/*
 * Builds the shop section that sells gems for money. Build makes six cards with Pack, lets Arrange
 * of ShopSection place them, and gathers the ShopItemUI of each into ShopItemsUI. The cards start
 * with blank amounts and prices; ShopItemUI.SetupItem writes them once it is given a store. Pack
 * ties each buy button to its item's BuyItem.
 */
using System.Numerics;

namespace Lunvik.Shop;

/// <summary>Gems for money.</summary>
public sealed class IAPShopSectionUI : ShopSection
{
    const float Width = 494;

    public override ShopSectionCategory Category => ShopSectionCategory.HC;
    public required List<ShopItemUI> ShopItemsUI { get; init; }

    /// <summary>There is nothing to fill in: the packs are always the same, and the popup hands them the store.</summary>
    public override void Setup() { }

    public static SceneObject Build(Vector2 window)
    {
        SceneObject[] packs =
        [
            Pack("handful", Backdrop.Sky), Pack("pile", Backdrop.Mint), Pack("pouch", Backdrop.Rose),
            Pack("jar", Backdrop.Sky, isAdvised: true), Pack("basket", Backdrop.Honey), Pack("chest", Backdrop.Lilac),
        ];
        // Arrange sets the places and returns the width for the box. With steps of 512 by 362 and
        // a window of 1100 by 760, two columns and two rows fit, so six packs become two rows of
        // three and the section grows wider than its window.
        return Kit.Box("Gems", Arrange(packs, window), window.Y, packs).With(_ => new IAPShopSectionUI { Window = window, ShopItemsUI = [.. packs.Select(static p => p.Get<ShopItemUI>()!)] });
    }

    /// <summary>What holds the gems says how many there are.</summary>
    static SceneObject Pack(string holder, Backdrop backdrop, bool isAdvised = false)
    {
        var edge = isAdvised ? Paint.Leaf : Paint.Violet;
        var amount = Kit.Number("", 84, edge, .15f).Fitting(226).Round(364, 108);
        var (buy, price) = PriceButton(isAdvised, 218, 46);
        return Kit.Card(isAdvised ? CardLook.Green : CardLook.Plain, Width, 344,
                Kit.Window(backdrop, 228, 308, Kit.Picture("shop/gems-" + holder, 216).Hold(Anchor.Middle)).At(18, 18),
                amount, buy.At(260, 204))
            .Named("gems_" + holder)
            .With(_ =>
            {
                // The product is looked up by this identifier, so a holder's name must match both
                // its picture and the store's product.
                var item = new ShopItemUI { amountText = amount.Get<Text>()!, priceText = price, productId = "gems_" + holder };
                buy.Get<Button>()!.Clicked += item.BuyItem;
                return item;
            });
    }

    public static (SceneObject Button, Text Price) PriceButton(bool isAdvised, float width, float letters)
    {
        // The price is fitted to 40 less than the button: 178 for a width of 218.
        var price = Kit.Number("", letters, isAdvised ? Paint.Leaf : Paint.Navy).Named("Price").Fitting(width - 40).Hold(Anchor.Middle, 0, 4);
        return (Kit.Button("", isAdvised ? Look.Green : Look.Blue, width, 110).Named("Buy").With(price), price.Get<Text>()!);
    }
}
