namespace Match3Base;

/// <summary>Where the catalogue comes from.</summary>
public interface IMatch3PiecesConfigProvider
{
    PieceConfig GetPieceConfig();
    TiledPieceConfig GetTiledPieceConfig();
}
