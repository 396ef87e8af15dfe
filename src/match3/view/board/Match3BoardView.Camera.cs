using System.Numerics;
using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>Makes the board as large as the things round it allow.</summary>
public sealed partial class Match3BoardView
{
    const float HIDE_MATCH3_ANIMATION_DURATION = .5f, SettleSeconds = .1f;

    Bounds boardBounds;
    Tween? settling;

    /// <summary>Holds the camera.</summary>
    public required SceneObject Eye { get; init; }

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
        OnPieceTapped = null;
        OnSwapPieces = null;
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
        float halfHeight = MathF.Max(MathF.Max(wide, high) / 2, MinCameraSize);
        Look(camera, halfHeight, new Vector2(right - left, top - bottom) * new Vector2(camera.Aspect, 1) * halfHeight);
    }

    /// <summary>At rest each half of a cell is a whole number of pixels large and begins on one, so that its pictures are sharp.</summary>
    void Look(Camera camera, float halfHeight, Vector2 aside)
    {
        var middle = new Vector2(boardBounds.Centre.X, boardBounds.Centre.Y);
        var half = new Vector2(camera.PixelsWide, camera.PixelsHigh) / 2;
        float cell = MathF.Max(2, 2 * MathF.Floor(half.Y / halfHeight / 2));
        var corner = half - (new Vector2(BOARD_WIDTH, BOARD_HEIGHT) / 2 + middle + aside) * cell;
        var (from, to) = (middle + aside, middle + aside + (corner - Vector2.Round(corner)) / cell);
        settling?.Kill();
        settling = Tween.Value(0f, 1f, SettleSeconds, part =>
        {
            camera.HalfHeight = float.Lerp(halfHeight, half.Y / cell, part);
            // The eye moves, not the board: pieces on their way must still arrive when the window changes.
            Eye.Position = new(Vector2.Lerp(from, to, part), Eye.Position.Z);
        }).From(0).Unscaled().For(camera).Play();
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
