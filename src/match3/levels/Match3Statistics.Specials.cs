namespace Match3Base;

public sealed partial class Match3Statistics
{
    // In reports the kinds always come in this order.
    enum Special { Cross, Row, Column, Area, RemoveEqual }

    static readonly List<string> SpecialNames =
        [.. new[] { PiecesConfigEnum.PIECE_CROSS_SMALL, PiecesConfigEnum.PIECE_ROW, PiecesConfigEnum.PIECE_COLUMN, PiecesConfigEnum.PIECE_AREA_2, PiecesConfigEnum.PIECE_REMOVE_EQUAL }.Select(p => p.ToString())];

    readonly int[] used = new int[5], created = new int[5];
    bool isInBonus;

    void ForgetSpecials()
    {
        isInBonus = false;
        Array.Clear(used);
        Array.Clear(created);
    }

    /// <summary>From here on the player plays no more: what the bonus makes and fires isn't counted.</summary>
    public void StartEndGameBonus() => isInBonus = true;

    void Count(int[] counts, Special kind, int amount = 1)
    {
        if (!isInBonus) counts[(int)kind] += amount;
    }

    public void AddToLineCounter() => Count(used, Special.Row);
    public void AddToColumnCounter() => Count(used, Special.Column);
    public void AddToAreaCounter() => Count(used, Special.Area);
    public void AddToCrossCounter() => Count(used, Special.Cross);
    public void AddToRemoveEqualCounter(int totalAdded) => Count(used, Special.RemoveEqual, totalAdded);

    public void AddCreatedRowPieceCounter() => Count(created, Special.Row);
    public void AddCreatedColumnPieceCounter() => Count(created, Special.Column);
    public void AddCreatedAreaPieceCounter() => Count(created, Special.Area);
    public void AddCreatedCrossPieceCounter() => Count(created, Special.Cross);
    public void AddCreatedRemoveEqualPieceCounter() => Count(created, Special.RemoveEqual);

    public double GetPieceRowUsed() => used[(int)Special.Row];
    public double GetPieceColumnUsed() => used[(int)Special.Column];
    public double GetPieceArea2Used() => used[(int)Special.Area];
    public double GetPieceRemoveEqualUsed() => used[(int)Special.RemoveEqual];
    public double GetPieceCrossSmallUsed() => used[(int)Special.Cross];

    public double GetPieceRowCreated() => created[(int)Special.Row];
    public double GetPieceColumnCreated() => created[(int)Special.Column];
    public double GetArea2Created() => created[(int)Special.Area];
    public double GetPieceRemoveEqualCreated() => created[(int)Special.RemoveEqual];
    public double GetPieceSmallCrossCreated() => created[(int)Special.Cross];

    public List<string> GetSpecialPieceTypes() => SpecialNames;
    public List<double> GetSpecialPieceCreated() => [.. created];
    public List<double> GetSpecialPieceUsed() => [.. used];
}
