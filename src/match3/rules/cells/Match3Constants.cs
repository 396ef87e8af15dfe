namespace Match3Base;

/// <summary>The board's measures and the delays of the rainbow, in ticks.</summary>
public static class Match3Constants
{
    public const int BOARD_WIDTH = 11, BOARD_HEIGHT = 9;

    public const int NUMBER_OF_LAYERS = 4;
    public const int CHAIN_LAYER = 0, MATCHABLE_LAYER = 1, GRASS_LAYER = 2, TREASURE_LAYER = 3;

    public const int UNDEFINED_TILE = -2;

    public const int DELAY_BEFORE_RAINBOW_DESTROY = 630;
    public const int DELAY_BEFORE_RAINBOW_DESTROY_ALL_PIECES = 600;
    public const int DELAY_BETWEEN_REMOVE_EQUAL_PIECES = 30;
}
