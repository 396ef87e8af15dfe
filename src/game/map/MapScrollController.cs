using System.Collections;
using System.Numerics;

namespace Lunvik.Map;

/// <summary>The list of houses. Pulled and let go, it brings the nearest one to the middle.</summary>
public sealed partial class MapScrollController : Component, IBeginDrag, IEndDrag
{
    const float FastSpeed = 1000, SnapSeconds = .5f, WidthWithHeader = 1760;

    static readonly ScrollCellParams scrollCellParams = new(ScalableScroll: false, MinCellAlpha: 1, FlatAreaStart: .8f, FlatAreaEnd: 1.2f);

    readonly List<HouseCellView> houseCellViews = [], comingSoonCellViews = [];
    readonly List<BannerCellView> bannerCellViews = [];
    readonly List<ScrollCell> scrollCells = [];
    Tween? snapTween;
    Routine? snapping;

    public required Row horizontalLayoutGroup { get; init; }
    public required ScrollView scrollRect { get; init; }
    public required SeasonHeaderView seasonHeader { get; init; }
    public float delayToSnap { get; init; } = .5f;

    Rect CanvasRect => scrollRect.Viewport.Canvas!.Object.Rect;

    protected override void OnCreated()
    {
        if (GameServices.GetService<IFeatureToggleDispatcher>()!.Get("enableSeasonMap")) InstantiateSeasonCells();
        else InstantiateMapHouses();
        GoOnAtBothEnds();
        scrollRect.Changed += OnScrollDrag;
    }

    protected override void OnStarted()
    {
        ZKApp.ScreenSizeChangedEvent += Arrange;
        Run(ArrangeFirst());
    }

    protected override void OnDestroyed()
    {
        ZKApp.ScreenSizeChangedEvent -= Arrange;
        scrollRect.RemoveListeners();
    }

    IEnumerator ArrangeFirst()
    {
        yield return Wait.EndOfFrame;
        Arrange();
    }

    /// <summary>The first and the last house can come to the middle, too. In a window of another shape the same one stays there.</summary>
    void Arrange()
    {
        var place = scrollRect.Content.AnchoredPosition;
        int margin = (int)(CanvasRect.Width / 2 - scrollCells[0].Object.Rect.Width / 2);
        horizontalLayoutGroup.Margins = new(margin, 0, margin, 0);
        Layout.Now();
        scrollRect.Content.AnchoredPosition = place;
        scrollCells.ForEach(static c => c.CellTransformUpdate());
        // In a narrow window the counters take the header's room.
        seasonHeader.Object.Active = CanvasRect.Width > WidthWithHeader;
        OnScrollDrag(default);
    }

    public HouseCellView? GetHouseCellView(string houseId) => houseCellViews.Find(c => c.Config!.Id == houseId);

    public IEnumerator SnapToCell(ScrollCell cell)
    {
        yield return Wait.Until(() => cell.canSnap);
        cell.SnapPosition(smooth: false, SnapSeconds);
    }

    public void Lock() => SetLocked(true);
    public void Unlock() => SetLocked(false);

    void SetLocked(bool isLocked)
    {
        scrollRect.Enabled = !isLocked;
        foreach (var cell in houseCellViews.Concat(comingSoonCellViews))
            if (isLocked) cell.LockTouch();
            else cell.UnlockTouch();
    }

    public void SetAllHousesAccessEnabled(bool enable) => houseCellViews.ForEach(c => c.SetAccessEnabled(enable));

    public void GiveWayTo(SceneObject left, SceneObject right) => houseCellViews.ForEach(c => c.houseAccessButton?.GiveWayTo(left, right));

    public void OnBeginDrag(Pointer pointer) => InterruptCurrentSnap();
    public void OnEndDrag(Pointer pointer) => snapping = Run(SnapCellToCenter());

    void InterruptCurrentSnap()
    {
        snapping?.Stop();
        snapTween?.Kill();
    }

    IEnumerator SnapCellToCenter()
    {
        if (MathF.Abs(scrollRect.Velocity.X) > FastSpeed) yield return Wait.Seconds(delayToSnap);
        snapTween = FindNearest().SnapPosition(smooth: true, SnapSeconds);
    }

    ScrollCell FindNearest() => scrollCells.Where(static c => c.isSnappable).MinBy(c => MathF.Abs(Seen(c.Object))) ?? scrollCells[0];

    /// <summary>How far to the right of the window's middle.</summary>
    float Seen(SceneObject cell) => CanvasRect.ToLocal(cell.Position).X + cell.Rect.Area.Centre.X;

    void OnScrollDrag(Vector2 at)
    {
        float header = CanvasRect.ToLocal(seasonHeader.GetCenterPosition()).X, nearest = float.MaxValue;
        int passed = 0;
        foreach (var banner in bannerCellViews)
        {
            float distance = header - Seen(banner.Object);
            nearest = MathF.Min(nearest, MathF.Abs(distance));
            if (distance > 0) passed++;
        }
        seasonHeader.Alpha = passed == 0 ? 0 : MathF.Pow(MathF.Min(nearest / seasonHeader.Width, 1), 4);
        seasonHeader.ShowSeason(Math.Max(passed, 1));
    }
}
