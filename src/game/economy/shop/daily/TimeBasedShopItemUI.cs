using Lunvik.Economy;

namespace Lunvik.Shop;

/// <summary>An offer of the day. Once it's taken it tells how long it is until the next ones.</summary>
public sealed class TimeBasedShopItemUI : ShopItemUI
{
    const float Width = 290, Height = 708, WindowWidth = 254, WindowHeight = 390;

    Action<string>? onSelectItem;
    bool isOfferActive;

    public required SceneObject Ready { get; init; }
    public required SceneObject Taken { get; init; }
    public required Image[] ItemImages { get; init; }
    public required Text TakenAmount { get; init; }
    public required Text TimerText { get; init; }
    public required Button SelectOfferButton { get; init; }

    protected override void OnCreated() => SelectOfferButton.Clicked += SelectItem;

    public void ShowBehind(Backdrop backdrop)
    {
        var window = Kit.Window(backdrop, WindowWidth, WindowHeight).At(18, 18);
        Ready.Add(window);
        window.ToBack();
    }

    public override void SetupItem(ShopItem item, bool isAvailable, Action<string> onItemSelected)
    {
        (productId, onSelectItem) = (item.ShopItemId, onItemSelected);
        Object.Named(item.ShopItemId);
        ItemImages[0].Sprite = item.ItemSprite;
        ItemImages[1].Sprite = item.ItemSprite?.Asleep;
        amountText.Value = TakenAmount.Value = item.Amount.ToString(Localisation.Culture);
        ActivateTimer(!isAvailable);
    }

    public void ActivateTimer(bool value)
    {
        isOfferActive = !value;
        (Ready.Active, Taken.Active) = (!value, value);
    }

    public void UpdateTimer(string remainingTime)
    {
        if (!isOfferActive) TimerText.Value = remainingTime;
    }

    public void SelectItem()
    {
        if (isOfferActive) onSelectItem?.Invoke(productId);
    }

    [Template("Shop/FreeOffer")]
    static SceneObject Free() => Build(CardLook.Green, Thing(), Kit.Button("shop_free", Look.Green, WindowWidth, 110, letters: 50).Named("Free"));

    [Template("Shop/AdOffer")]
    static SceneObject ForAd() => Build(CardLook.Plain, Thing(), Watch("Watch"));

    [Template("Shop/SurpriseOffer")]
    static SceneObject Surprise()
    {
        var gift = GiftBox.Surprise().Round(Width / 2, 213);
        var card = Build(CardLook.Plain, Thing().Shown(false), Watch("Surprise"));
        card.Below("Amount").Active = false;
        card.Below("Ready").With(gift, Kit.Title("shop_surprise", 52).Fitting(264).Round(Width / 2, 488));
        return card;
    }

    static SceneObject Watch(string name) => Kit.Button("shop_watch", Look.Blue, WindowWidth, 110, "icons/film", 42).Named(name);
    static SceneObject Thing() => Kit.Picture("icons/coin", 196, 196).Named("Thing").Round(Width / 2, 213);

    static SceneObject Build(CardLook look, SceneObject thing, SceneObject take)
    {
        SceneObject amount = Amount(look == CardLook.Green ? Paint.Leaf : Paint.Violet), left = Amount("#9c86c8"), asleep = Thing(), time = Kit.Clock("", 262, 36).Round(Width / 2, 644);
        var ready = Kit.Card(look, Width, Height, thing, amount, take.At(18, 582)).Named("Ready").At(0, 0);
        var taken = Kit.Card(CardLook.Pale, Width, Height, Kit.Window(Backdrop.Lilac, WindowWidth, WindowHeight).At(18, 18), asleep, Kit.Picture("icons/check", 96).At(176, 268), left, time)
            .Named("Taken").At(0, 0);
        return Kit.Box("Offer", Width, Height, ready, taken).With(_ => new TimeBasedShopItemUI
        {
            Ready = ready, Taken = taken, ItemImages = [thing.Get<Image>()!, asleep.Get<Image>()!], amountText = amount.Get<Text>()!, TakenAmount = left.Get<Text>()!,
            priceText = take.GetInChildren<Text>(inactive: true)!, TimerText = time.Text("Time"), SelectOfferButton = take.Get<Button>()!,
        });
    }

    static SceneObject Amount(Colour edge) => Kit.Number("", 78, edge, .16f).Named("Amount").Fitting(WindowWidth).Round(Width / 2, 484);
}
