/*
 * Decides what the power-up mode changes: which pattern assets are loaded, which destroy methods
 * apply and what a stage's special pieces turn into. Load reads the mode asset and then calls
 * Init, which fills the two pattern fields. A loader built with the constructor has them null
 * until Init runs or a caller sets them. Without a config the mode is ColoredSpecials.
 */
namespace Match3Base;

/// <summary>What depends on the power-up mode: patterns, and which special pieces there are.</summary>
public sealed class PowerUpModeLoader(PowerUpModeConfig? config)
{
    const string Patterns = "Match3/Configs/Patterns/", Hints = Patterns + "PreSwapPatterns/";

    public MatchPatternsConfig? PatternsConfig;
    public HintPatternsConfig? PreSwapPatternsConfig;

    public PowerUpMode CurrentPowerUpMode { get; } = config is null ? PowerUpMode.ColoredSpecials : GetPowerUpMode(config);

    public DestroyMethod[] DestroyMethods { get; } = config?.PowerUpMode == PowerUpMode.ColorlessSpecials
        ? [DestroyMethod.Cross, DestroyMethod.Area, DestroyMethod.Column, DestroyMethod.Row]
        : [DestroyMethod.Area, DestroyMethod.Column, DestroyMethod.Row];

    /// <summary>As the game is played.</summary>
    public static PowerUpModeLoader Load()
    {
        var loader = new PowerUpModeLoader(Resources.Load<PowerUpModeConfig>("Match3/Configs/Match3PowerUpMode"));
        loader.Init();
        return loader;
    }

    public static PowerUpMode GetPowerUpMode(PowerUpModeConfig config) => config.PowerUpMode;

    public void Init()
    {
        // Patterns that a caller has set beforehand survive only if both are there; with one
        // missing, both are loaded and the other is overwritten.
        if (PatternsConfig is not null && PreSwapPatternsConfig is not null) return;
        var colourless = CurrentPowerUpMode == PowerUpMode.ColorlessSpecials ? "Colorless" : "";
        PatternsConfig = Resources.Load<MatchPatternsConfig>($"{Patterns}{colourless}Patterns");
        PreSwapPatternsConfig = Resources.Load<HintPatternsConfig>($"{Hints}{colourless}PreSwapPatterns");
    }

    /// <summary>A stage's special piece as it is in this mode; any other piece stays as it is.</summary>
    public int SubstitutePieces(int pieceId, PieceConfig piecesConfig)
    {
        if (CurrentPowerUpMode != PowerUpMode.ColorlessSpecials || piecesConfig.Find(pieceId) is not { PieceType: PieceTypeEnum.Special } piece) return pieceId;
        // The lookup uses only the destroy method, so special pieces of different colours with the
        // same method become one and the same piece. Without an entry the id stays as it was.
        return piecesConfig.knownSpecialPieces.TryGetValue(((int)PiecesConfigEnum.PIECE_CROSS_SMALL, piece.DestroyMethod), out var special) ? special.Id : pieceId;
    }
}
