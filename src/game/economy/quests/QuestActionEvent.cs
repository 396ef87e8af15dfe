namespace Lunvik.Economy;

public enum QuestActType { COLLECT, DESTROY }
public enum QuestGoal { STARS }
public enum QuestContext { MATCH3 }

/// <summary>The player did something that a quest may ask for.</summary>
public sealed class QuestActionEvent : ZKEvent
{
    public QuestActType Act { get; init; }
    public double Amount { get; init; }
    public QuestGoal Goal { get; init; }
    public QuestContext Context { get; init; }
}
