namespace Tools.Editor;

/// <summary>How a piece looks on the board, at rest and as large as a cell.</summary>
static class PieceSign
{
    const float BadgeAt = .3f, Badge = .5f, Little = 34;

    /// <summary>Walls have no look of their own, only a sign for those who build.</summary>
    public static bool CanBeShown(PieceConfigEntry piece) => piece.Prefab is not null || piece.StageEditorMarker is not null;

    public static SceneObject Of(PieceConfigEntry piece, float cell)
    {
        var sign = new SceneObject(piece.Name) { new Rect { Size = new(cell) }, new CanvasGroup { BlocksTouches = false } };
        if (piece.Prefab is { } look)
        {
            var shown = look.Copy(sign);
            shown.LocalScale = new(cell, cell, 1);
            // It's drawn as a surface without neighbours.
            if (shown.Get<PieceFX>() is { TiledPiece: true } surface) surface.SwitchTiledPiece(0, surface.TiledType);
            foreach (var motions in shown.AllInChildren<StateMachine>(inactive: true)) motions.Enabled = false;
        }
        if (piece.StageEditorMarker is not { } marker) return sign;
        var badge = new SceneObject("Marker") { new Rect { Size = new(cell) }, new Image { Sprite = marker, TakesTouches = false } };
        if (piece.Prefab is null) return sign.With(badge);
        return sign.With(badge.Sized(cell * Badge, cell * Badge).Hold(Anchor.Middle, cell * BadgeAt, -cell * BadgeAt));
    }

    /// <summary>The piece as lists show it, beside its name.</summary>
    public static SceneObject Small(PieceConfigEntry piece) => piece.IsTiledPiece ? Kit.Box("Picture", Little, Little, Of(piece, Little).Hold(Anchor.Middle)) : new("Picture")
    {
        new Rect { Size = new(Little) },
        new Image { Sprite = piece.HudIcon ?? piece.Prefab?.Sample.GetInChildren<SpriteRenderer>(inactive: true)?.Sprite ?? piece.Prefab?.Sample.Get<PieceFX>()?.PieceSprite, KeepsShape = true, TakesTouches = false },
    };
}
