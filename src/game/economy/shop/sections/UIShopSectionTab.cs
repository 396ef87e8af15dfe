/*
 * Passes a use of its toggle on with the tab itself as argument, so that UIShopSectionPagination
 * can find the section paired with it in a ShopSectionTabPair.
 */
namespace Lunvik.Shop;

/// <summary>Leads to a section.</summary>
public sealed class UIShopSectionTab : Component
{
    Toggle toggle = null!;

    public event Action<UIShopSectionTab>? OnShopSectionTabClick;

    public bool IsSelected { get => toggle.IsOn; set => toggle.IsOn = value; }

    protected override void OnCreated()
    {
        toggle = Get<Toggle>()!;
        toggle.Used += OnSectionTabClick;
    }

    void OnSectionTabClick() => OnShopSectionTabClick?.Invoke(this);
}

public sealed record ShopSectionTabPair(UIShopSectionTab Tab, ShopSection Section);
