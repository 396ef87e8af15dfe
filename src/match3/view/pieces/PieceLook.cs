using System.Numerics;

namespace Match3Base;

/// <summary>One drawing of a piece. Sizes and places are parts of a cell.</summary>
readonly record struct PiecePicture(string Drawing, float Size = .906f, float X = 0, float Y = .01f)
{
    /// <summary>Clips move it under this name; without one it moves only with the whole.</summary>
    public string Name { get; init; } = "";

    /// <summary>It turns and grows about this point of its own: (0, 0) is the lower left corner.</summary>
    public Vector2 Pivot { get; init; } = new(.5f);

    /// <summary>Seen only while a clip shows it.</summary>
    public bool IsHidden { get; init; }

    /// <summary>Some layers of the drawing, that move by themselves.</summary>
    public PiecePicture Layer(string layers, float pivotX = .5f, float pivotY = .5f) => this with { Drawing = $"{Drawing}#{layers}", Name = layers, Pivot = new(pivotX, pivotY) };

    public PiecePicture Hidden(string name) => this with { Name = name, IsHidden = true };

    public static implicit operator PiecePicture(string drawing) => new(drawing);
}

/// <summary>What a kind of piece is made of.</summary>
sealed record PieceLook(string Name, params PiecePicture[] Pictures)
{
    public const string Part = "Part";

    public bool HasShadow { get; init; } = true;
    public bool Shimmers { get; init; }
    public int Order { get; init; } = BoardOrder.Piece;
    public PieceMotions Motions { get; init; } = PieceMotions.Soft;

    /// <summary>How it goes and sounds.</summary>
    public Func<PieceFX> Effects { get; init; } = static () => new();

    public Template Template => new("Pieces/" + Name, Build);

    SceneObject Build()
    {
        var (body, pictures) = (new SceneObject("Body"), new SceneObject("Pictures"));
        List<SceneObject> moving = [body];
        // The later ones lie nearer.
        for (int i = 0; i < Pictures.Length; i++) pictures.Add(Show(Pictures[i], i * -.01f, moving));
        if (Shimmers) pictures.Add(Shimmer.Make());
        body.Add(pictures);
        var shadow = HasShadow ? Shadow() : null;
        var piece = new SceneObject(Name) { body, new RestPose([.. moving]) { Shadow = shadow }, Motions.Make(), Effects(), new VisualPieceBehaviour() };
        if (shadow is not null) piece.Add(shadow);
        return piece;
    }

    SceneObject Show(PiecePicture picture, float z, List<SceneObject> moving)
    {
        var sprite = Sprite.At(picture.Drawing);
        var size = sprite.Size * picture.Size / MathF.Max(sprite.Size.X, sprite.Size.Y);
        var shown = new SceneObject("Picture") { new SpriteRenderer { Sprite = sprite, Size = size, Pivot = picture.Pivot, Order = Order, SortingLayer = BoardOrder.Pieces } };
        var place = new Vector2(picture.X, picture.Y) + (picture.Pivot - new Vector2(.5f)) * size;
        if (picture.Name == "") return shown.Placed(place.X, place.Y, z);
        shown.Name = Part;
        shown.Active = !picture.IsHidden;
        moving.Add(shown);
        return new SceneObject(picture.Name) { shown }.Placed(place.X, place.Y, z);
    }

    static SceneObject Shadow() => new SceneObject("Shadow")
    {
        new SpriteRenderer { Sprite = Sprite.At("board/shadow"), Size = new(.8f, .23f), Order = BoardOrder.Shadow, SortingLayer = BoardOrder.Pieces },
    }.Placed(0, -.387f, .01f);
}
