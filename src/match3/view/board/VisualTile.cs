namespace Match3Base;

/// <summary>What is seen on one cell, a piece for each layer.</summary>
public sealed class VisualTile
{
    public readonly VisualPieceBehaviour?[] layers = new VisualPieceBehaviour?[Match3Constants.NUMBER_OF_LAYERS];
}
