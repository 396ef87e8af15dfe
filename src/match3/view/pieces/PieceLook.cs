namespace Match3Base;

/// <summary>One drawing of a piece. Sizes and places are parts of a cell.</summary>
readonly record struct PiecePicture(string Drawing, float Size = .906f, float X = 0, float Y = .01f)
{
    public static implicit operator PiecePicture(string drawing) => new(drawing);
}

/// <summary>What a kind of piece is made of.</summary>
sealed record PieceLook(string Name, params PiecePicture[] Pictures)
{
    public bool HasShadow { get; init; } = true;
    public bool Shimmers { get; init; }
    public int Order { get; init; } = BoardOrder.Piece;
    public PieceMotions Motions { get; init; } = PieceMotions.Soft;

    /// <summary>How it goes and sounds.</summary>
    public Func<PieceFX> Effects { get; init; } = static () => new();

    public Template Template => new("Pieces/" + Name, Build);

    SceneObject Build()
    {
        var pictures = new SceneObject("Pictures");
        for (int i = 0; i < Pictures.Length; i++)
        {
            var (drawing, size, x, y) = Pictures[i];
            // The later ones lie nearer.
            pictures.Add(new SceneObject("Picture") { new SpriteRenderer { Sprite = Sprite.At(drawing), Size = new(size), Order = Order, SortingLayer = BoardOrder.Pieces } }.Placed(x, y, i * -.01f));
        }
        if (Shimmers) pictures.Add(Shimmer.Make());
        var piece = new SceneObject(Name) { new SceneObject("Body") { pictures }, Motions.Make(), Effects(), new VisualPieceBehaviour() };
        if (HasShadow) piece.Add(Shadow());
        return piece;
    }

    static SceneObject Shadow() => new SceneObject("Shadow")
    {
        new SpriteRenderer { Sprite = Sprite.At("board/shadow"), Size = new(.8f, .23f), Order = BoardOrder.Shadow, SortingLayer = BoardOrder.Pieces },
    }.Placed(0, -.387f, .01f);
}
