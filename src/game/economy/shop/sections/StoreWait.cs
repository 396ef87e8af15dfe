namespace Lunvik.Shop;

/// <summary>While the store is asked, three dots hop in place of that price, and nothing else can be bought.</summary>
public sealed class StoreWait : Component
{
    const float Size = 84, Apart = 34, Low = 22, High = Low + 16, HopSeconds = .16f, Pause = .12f;

    SceneObject? price, dots;

    public bool IsAsking => price is not null;

    public void Begin(SceneObject price)
    {
        End();
        this.price = price;
        Get<CanvasGroup>()!.Interactable = false;
        price.Active = false;
        price.Parent!.Add(dots = Kit.Box("Dots", 2 * Apart, Size).Hold(Anchor.Middle));
        var hops = Sequence.Of();
        for (int i = 0; i < 3; i++)
        {
            var dot = Kit.Number(".", Size, Paint.Navy).Hold(Anchor.Middle, (i - 1) * Apart, Low);
            dots.Add(dot);
            hops.Insert(i * Pause, Sequence.Of(dot.Rect.SlideYTo(High, HopSeconds).Ease(Ease.OutQuad), dot.Rect.SlideYTo(Low, HopSeconds).Ease(Ease.InQuad)));
        }
        hops.Append(Pause).For(dots).Unscaled().Forever().Play();
    }

    public void End()
    {
        if (price is null) return;
        Get<CanvasGroup>()!.Interactable = true;
        price.Active = true;
        dots!.Destroy();
        price = dots = null;
    }

    /// <summary>As long as the store hasn't answered an earlier purchase, this one is refused.</summary>
    public static void Ask(IShop shop, string productId, IAPPurchaseCompleted answer)
    {
        try { shop.BuyWithIAP(shop.GetProduct(productId)!, answer); }
        catch (InvalidOperationException e)
        {
            ZKDebug.LogWarning(e.Message, nameof(StoreWait));
            answer(false, StoreFailure.Unavailable);
        }
    }
}
