namespace Match3Base;

/// <summary>A description of one piece on one cell, made when asked for: the board itself stores only ids.</summary>
public sealed class Piece(int x, int y, int id, bool substitution)
{
    public int x = x;
    public int y = y;
    public int id = id;

    /// <summary>It takes the place of a destroyed piece.</summary>
    public bool Substitution = substitution;

    public Piece(GridPosition position, int id, bool substitution) : this(position.x, position.y, id, substitution) { }

    public GridPosition ToGridPosition() => new(x, y);

    public override bool Equals(object? other) => other is Piece piece && piece.x == x && piece.y == y && piece.id == id;
    public override int GetHashCode() => x + 31 * y + 57 * id;
    public override string ToString() => $"[Piece: x={x}, y={y}, id={id}]";
}
