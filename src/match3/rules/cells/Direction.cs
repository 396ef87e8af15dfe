namespace Match3Base;

/// <summary>A step on the board. Row 0 is the top, so Up makes y smaller.</summary>
public enum Direction { Left, Right, Up, Down, Center, None, UpLeft, UpRight, DownLeft, DownRight }
