namespace Match3Base;

/// <summary>What the board is showing. The names are those of the states.</summary>
public enum Match3AnimationState { Idle, Hint, DoubleSwap, AutoShuffle, CheckMatch, Gravity, Instantiate, Destroy, Swap }
