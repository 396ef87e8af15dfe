using System.Numerics;
using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>Makes the board as large as the things round it allow.</summary>
public sealed partial class Match3BoardView
{
    const float HIDE_MATCH3_ANIMATION_DURATION = .5f;

    Bounds boardBounds;

    /// <summary>Where the margins are counted.</summary>
    public required Canvas HudCanvas { get; init; }
    public Canvas? BackgroundImageCanvas { get; init; }

    /// <summary>Slides away with the board.</summary>
    public CanvasGroup? holderPanelCanvas { get; set; }

    /// <summary>What the board leaves free on each side: in units of the canvas, and in parts of it.</summary>
    public Insets AbsoluteMargin { get; set; }
    public Insets PercentMargin { get; set; }

    /// <summary>Half the height that is seen at least, in cells: small boards don't get huge pieces.</summary>
    public float MinCameraSize { get; init; } = 3;

    protected override void OnEnabled() => ZKApp.ScreenSizeChangedEvent += FitCamera;

    protected override void OnDisabled()
    {
        ZKApp.ScreenSizeChangedEvent -= FitCamera;
        (OnPieceTapped, OnSwapPieces) = (null, null);
    }

    public void FitCamera()
    {
        if (Camera.Main is not { } camera || boardBounds == default) return;
        var (canvas, safe) = (HudCanvas.Size, HudCanvas.SafeArea);
        float left = (AbsoluteMargin.Left + safe.X + canvas.X / 2) / canvas.X + PercentMargin.Left;
        float right = (AbsoluteMargin.Right + canvas.X / 2 - safe.Right) / canvas.X + PercentMargin.Right;
        float top = (AbsoluteMargin.Top + canvas.Y / 2 - safe.Top) / canvas.Y + PercentMargin.Top;
        float bottom = (AbsoluteMargin.Bottom + safe.Y + canvas.Y / 2) / canvas.Y + PercentMargin.Bottom;
        float wide = boardBounds.Size.X / (1 - left - right) / camera.Aspect, high = boardBounds.Size.Y / (1 - top - bottom);
        camera.HalfHeight = MathF.Max(MathF.Max(wide, high) / 2, MinCameraSize);
        var seen = new Vector2(camera.Aspect, 1) * camera.HalfHeight;
        Object.Position = new(seen.X * (left - right) - boardBounds.Centre.X, seen.Y * (bottom - top) - boardBounds.Centre.Y, Object.Position.Z);
    }

    void HideMatch3Elements(OnHidingMatch3SceneElementsEvent? signal)
    {
        var leaving = Sequence.Of(Object.ScaleTo(0, HIDE_MATCH3_ANIMATION_DURATION).Ease(Ease.InQuad));
        if (holderPanelCanvas?.Object.Rect is { } panel) leaving.Insert(0, panel.SlideXTo(panel.AnchoredPosition.X - 2 * panel.Size.X, HIDE_MATCH3_ANIMATION_DURATION));
        leaving.OnComplete(() =>
        {
            Object.Active = false;
            if (holderPanelCanvas is not null) holderPanelCanvas.Object.Active = false;
            if (BackgroundImageCanvas is not null) BackgroundImageCanvas.SortingLayer = "Match3Overlay";
        }).Play();
    }
}
