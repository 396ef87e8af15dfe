using ZKQuorl;

namespace Lunvik.Shop;

/// <summary>One of the shop's sections. It's as wide as its window, or as all that it holds.</summary>
public abstract class ShopSection : Component
{
    public const float ViewWidth = 1590, Height = 736;
    protected const float Edge = 36, Top = 14;

    int columns;

    public abstract ShopSectionCategory Category { get; }

    /// <summary>Fills it with what is on sale now.</summary>
    public abstract void Setup();

    protected void Clear()
    {
        foreach (var old in Object.Children.ToArray()) ZKApp.InstanceManager.Destroy(old);
        columns = 0;
    }

    /// <summary>In a column of its own, behind the others.</summary>
    protected T Put<T>(Template cell, float step) where T : Component
    {
        var item = ZKApp.InstanceManager.InstantiateAs<T>(cell, Object)!;
        item.Object.At(Edge + columns++ * step, Top);
        Object.Rect.Width = MathF.Max(ViewWidth, 2 * Edge + columns * step);
        return item;
    }
}
