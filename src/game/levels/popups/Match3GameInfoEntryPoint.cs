namespace Lunvik.Levels;

/// <summary>Whether something is shown before a level or with its results.</summary>
public enum Match3GameInfoEntryPoint { PreGame, PostBonus }
