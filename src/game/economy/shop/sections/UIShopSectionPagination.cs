/*
 * Keeps one shop section selected while the row of them scrolls. A click on a tab slides straight
 * to its section; after a swipe or wheel turn, OnUpdate works out where the row would end, picks
 * the nearest section and slides to a stop within it. Each change of section goes through Select,
 * which books the time spent on the old one before switching tabs. OnStarted needs one tab already
 * selected and the layout done, since it reads the sections' places.
 */
namespace Lunvik.Shop;

/// <summary>Moves the row of sections by tab, swipe or wheel, always to a place where cards are whole, and counts how long each is looked at.</summary>
public sealed class UIShopSectionPagination : Component, IBeginDrag, IEndDrag
{
    const string Tag = nameof(UIShopSectionPagination);
    const float SlideSeconds = .32f, GlideSeconds = .25f, OverHalf = .51f;

    ScrollView scroll = null!;
    Tween? slide;
    double lastSelectedSectionTimestamp;
    bool isDragged;

    public required List<ShopSectionTabPair> ShopSectionTabPairs { get; init; }
    public ShopSection SelectedSection { get; private set; } = null!;

    /// <summary>
    /// The content moves left as the row advances, so an X of -500 is an offset of 500.
    /// </summary>
    float Offset => -scroll.Content.AnchoredPosition.X;

    protected override void OnStarted()
    {
        scroll = Get<ScrollView>()!;
        SelectedSection = ShopSectionTabPairs.Find(static pair => pair.Tab.IsSelected)!.Section;
        // Only the layout gives the sections their places.
        Layout.Now();
        scroll.Content.AnchoredPosition = scroll.Content.AnchoredPosition with { X = -Left(SelectedSection) };
        // Subscribed after the first place is set, so that setting it doesn't count as scrolling.
        scroll.Changed += OnScrollValueChanged;
        lastSelectedSectionTimestamp = Time.UnscaledTotal;
        foreach (var pair in ShopSectionTabPairs) pair.Tab.OnShopSectionTabClick += OnShopSectionTabClick;
        ZKMachina.Instance.AddStateListener(ZKMachinaStates.IAP_STORE, StateCallback.OnWillExit, OnShopExit, Tag);
    }

    protected override void OnDestroyed() => ZKMachina.Instance.RemoveAllListeners(ZKMachinaStates.IAP_STORE, Tag);

    public void OnBeginDrag(Pointer pointer)
    {
        isDragged = true;
        // Otherwise the running slide would pull against the finger.
        slide?.Kill();
    }

    public void OnEndDrag(Pointer pointer) => isDragged = false;

    /// <summary>The row always comes to rest at a section, however it was set in motion.</summary>
    protected override void OnUpdate()
    {
        float speed = -scroll.Velocity.X;
        // A slide is left to finish unless new speed comes in; that speed replaces it with another
        // slide.
        if (isDragged || speed == 0 && slide is { IsPlaying: true }) return;
        // With a window 1000 wide, a speed of 400 gives 400 * .25 = 100, which is raised to 510,
        // just over half a window; a speed of 4000 gives 1000.
        float wanted = Offset + Glide(speed);
        var section = Nearest(wanted);
        // A section at 1000 that is 1600 wide in a window of 1100 allows stops from 1000 to 1500,
        // so 1700 becomes 1500. The range is valid because Arrange never returns less than the
        // window's width.
        float stop = StopIn(section, wanted);
        // Without this tolerance a row at rest would start a new slide on each frame.
        if (MathF.Abs(stop - Offset) < .5f) return;
        Select(section);
        SlideTo(stop);
    }

    /// <summary>Even a slow swipe leads to the next place.</summary>
    float Glide(float speed) => speed == 0 ? 0 : MathF.CopySign(MathF.Max(MathF.Abs(speed) * GlideSeconds, OverHalf * SelectedSection.Window.X), speed);

    void SlideTo(float offset)
    {
        scroll.Velocity = default;
        slide?.Kill();
        slide = scroll.Content.SlideXTo(-offset, SlideSeconds).Ease(Ease.OutQuad).Unscaled().Play();
    }

    /// <summary>
    /// The anchored position is that of the pivot: 900 with a width of 1000 and a pivot of .5 gives
    /// a left edge of 400.
    /// </summary>
    static float Left(ShopSection section) => section.Object.Rect.AnchoredPosition.X - section.Object.Rect.Width * section.Object.Rect.Pivot.X;

    /// <summary>In a long section the window may rest anywhere.</summary>
    static float StopIn(ShopSection section, float wanted) => Math.Clamp(wanted, Left(section), Left(section) + section.Object.Rect.Width - section.Window.X);

    /// <summary>Of two that are as near the first.</summary>
    ShopSection Nearest(float offset) => ShopSectionTabPairs.MinBy(pair => MathF.Abs(StopIn(pair.Section, offset) - offset))!.Section;

    void OnScrollValueChanged(System.Numerics.Vector2 position)
    {
        // During a slide the target is already selected; choosing by place here would select, and
        // book time for, each section passed on the way.
        if (slide is not { IsPlaying: true }) Select(Nearest(Offset));
    }

    void OnShopSectionTabClick(UIShopSectionTab tab)
    {
        var section = ShopSectionTabPairs.Find(pair => pair.Tab == tab)!.Section;
        Select(section);
        SlideTo(Left(section));
    }

    void Select(ShopSection section)
    {
        if (section == SelectedSection) return;
        // Must run before SelectedSection changes, as it books the time on the section being left.
        RegisterSectionTimeInShopStats();
        SelectedSection = section;
        ShopSectionTabPairs.Find(pair => pair.Section == section)!.Tab.IsSelected = true;
    }

    void RegisterSectionTimeInShopStats()
    {
        double now = Time.UnscaledTotal;
        GameServices.GetService<IShopController>()?.ShopStatistics?.RegisterSectionTime(SelectedSection.Category, (float)(now - lastSelectedSectionTimestamp));
        lastSelectedSectionTimestamp = now;
    }

    /// <summary>
    /// The last section is left without a Select, so its time is booked here.
    /// </summary>
    void OnShopExit(ZKMachinaScreenBase? screen) => RegisterSectionTimeInShopStats();
}
