namespace Match3Base;

/// <summary>Finds matches and possible moves on a plain grid of colours.</summary>
public sealed partial class MatchCheckerGrid;
