namespace Match3Base;

public enum DestructionBoosterType { SINGLE, CROSS, SIMILAR }

public enum StageBoosterType { START_WITH_DOUBLE_LINE_PIECES, START_WITH_DOUBLE_AREA_PIECES, START_WITH_SIMILAR_AREA_PIECES }
