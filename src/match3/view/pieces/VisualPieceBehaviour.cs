using System.Numerics;

namespace Match3Base;

/// <summary>A piece as it's seen: it knows its cell, its kind and its layer.</summary>
public sealed partial class VisualPieceBehaviour : Component, IEquatable<VisualPieceBehaviour>
{
    (SpriteRenderer Renderer, int Order)[] pictures = [];
    SceneObject? look;
    Sprite? defaultSprite;
    bool isEntering;

    public int x, y;
    public int id = -1;
    public int layer = Match3Constants.MATCHABLE_LAYER;

    /// <summary>What shows the piece itself; it may have shadows and ornaments besides.</summary>
    public SpriteRenderer? pieceRenderer { get; private set; }
    public PieceFX? pieceFx { get; private set; }
    public BoxCollider? collider { get; private set; }

    public GridPosition Cell => new(x, y);

    /// <summary>Only what already is on the board can be seen of it.</summary>
    internal bool IsEntering
    {
        get => isEntering;
        set
        {
            if (isEntering == value) return;
            isEntering = value;
            foreach (var (picture, order) in pictures)
                (picture.Masking, picture.Order) = value ? (Masking.Inside, BoardOrder.Entering) : (Masking.None, order);
        }
    }

    /// <summary>Over a treasure that has come to light it makes itself small, so that both can be seen.</summary>
    internal void SizeTowards(float size)
    {
        const float PerSecond = 2;
        if (look is null || look.LocalScale.X == size) return;
        float now = look.LocalScale.X, step = PerSecond * Time.Delta;
        look.LocalScale = new(Math.Clamp(size, now - step, now + step));
    }

    public void Init(int x, int y, int id, int layer)
    {
        (this.x, this.y, this.id, this.layer) = (x, y, id, layer);
        if (layer == Match3Constants.MATCHABLE_LAYER) collider ??= Get<BoxCollider>() ?? Object.Add<BoxCollider>();
    }

    public Piece GetPieceStructure() => new(x, y, id, false);

    /// <summary>Without an effect component it stays as it is.</summary>
    public void PlayPieceAnimation(string trigger, float speed = 1)
    {
        if (pieceFx?.PieceAnimationController is not { } motions) return;
        // What it was told on its way to the pool would cut this short.
        motions.Reset(PieceFX.RESET_TRIGGER);
        motions.Set(trigger);
        motions.Speed = speed;
    }

    protected override void OnCreated()
    {
        pieceFx = Get<PieceFX>();
        pieceRenderer = Object.GetInChildren<SpriteRenderer>(inactive: true);
        look = Object.Find("Body/Pictures");
        defaultSprite = pieceRenderer?.Sprite;
        pictures = [.. Object.AllInChildren<SpriteRenderer>(inactive: true).Select(picture => (picture, picture.Order))];
        SetUpGestures();
    }

    protected override void OnEnabled()
    {
        pieceFx?.Wake();
        IsEntering = false;
        if (look is not null) look.LocalScale = Vector3.One;
        SubscribeTouchEvents();
        if (pieceRenderer is null) return;
        pieceRenderer.Tint = Colour.White;
        pieceRenderer.Flash = Colour.Clear;
        pieceRenderer.Sprite = defaultSprite;
    }

    protected override void OnDisabled()
    {
        pieceFx?.Rest();
        CompleteTweens();
        UnsubscribeEvents();
        // It will be another fruit, and that one must not follow the finger on this one.
        isWaiting = false;
    }

    /// <summary>Ends its motions where they lead, with all that follows from them.</summary>
    public void CompleteTweens()
    {
        Tween.KillOf(Object, complete: true);
        if (pieceRenderer is not null) Tween.KillOf(pieceRenderer, complete: true);
    }

    /// <summary>Pieces on the same cell are equal, whatever their kinds. As components they stay two.</summary>
    public bool Equals(VisualPieceBehaviour? other) => other is not null && other.x == x && other.y == y;
}
