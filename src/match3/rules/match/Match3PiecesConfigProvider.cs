/*
 * Loads the two piece catalogues by fixed names from one resource folder, through one shared
 * generic loader.
 */
namespace Match3Base;

/// <summary>Reads the catalogue from the content.</summary>
public sealed class Match3PiecesConfigProvider : IMatch3PiecesConfigProvider
{
    const string Folder = "Match3/Configs/General/";

    public PieceConfig GetPieceConfig() => Load<PieceConfig>("PiecesConfig");
    public TiledPieceConfig GetTiledPieceConfig() => Load<TiledPieceConfig>("TiledPiecesConfig");

    /// <summary>
    /// A missing asset throws with its full path, so callers never receive null.
    /// </summary>
    static T Load<T>(string name) where T : Asset =>
        Resources.Load<T>(Folder + name) ?? throw new InvalidOperationException($"{Folder}{name} is missing");
}
