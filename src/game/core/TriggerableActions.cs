using Lunvik.Economy;

namespace Lunvik.Core;

/// <summary>What the player must have reached. Written by number.</summary>
public enum TriggerConditions { MinMatch3Level, MinDecoratedSlots }

public sealed record TriggerableActionCondition(TriggerConditions Id, int Value)
{
    public bool IsConditionSatisfied(int currentValue) => currentValue >= Value;
}

/// <summary>Something that waits until the player is far enough, and then happens once.</summary>
public sealed class TriggerableAction
{
    public required string Id { get; init; }
    public required List<TriggerableActionCondition> Conditions { get; init; }
    public bool Executed { get; private set; }

    public event Action? TriggerAction;

    public void ExecuteAction()
    {
        Executed = true;
        TriggerAction?.Invoke();
    }
}

public interface ITriggerableActionController
{
    void RegisterTriggerableAction(TriggerableAction action);
    void Dispose();
}

/// <summary>Looks through what waits each time the player comes to the house.</summary>
public sealed class TriggerableActionController : ITriggerableActionController, IDisposable
{
    const string ZKMachinaTargetStateListenerId = "TriggerableActionControllerStateListenerId";

    readonly IZKMachina zkMachina;
    readonly IMatch3System match3System;
    readonly IGameProgression gameProgression;
    readonly List<TriggerableAction> registeredActions = [];

    public TriggerableActionController(IZKMachina zkMachina, IMatch3System match3System, IGameProgression gameProgression)
    {
        (this.zkMachina, this.match3System, this.gameProgression) = (zkMachina, match3System, gameProgression);
        zkMachina.AddStateListener(ZKMachinaStates.HOUSE, StateCallback.OnReturnToFront, RunActions, ZKMachinaTargetStateListenerId);
        zkMachina.AddStateListener(ZKMachinaStates.HOUSE, StateCallback.OnEnter, RunActions, ZKMachinaTargetStateListenerId);
    }

    public void RegisterTriggerableAction(TriggerableAction action) => registeredActions.Add(action);

    public void Dispose()
    {
        registeredActions.Clear();
        zkMachina.RemoveAllListeners(ZKMachinaStates.HOUSE, ZKMachinaTargetStateListenerId);
    }

    void RunActions(ZKMachinaScreenBase? house)
    {
        int level = match3System.GetMatch3Level() + 1, decorated = gameProgression.GetTotalSumOfEquippedSlots();
        // What an action registers waits for the next visit.
        var due = registeredActions.FindAll(a => a.Conditions is not [] && a.Conditions.TrueForAll(IsMet));
        // Actions that wait for a level go first.
        foreach (var action in due.OrderBy(static a => a.Conditions.Min(static c => c.Id)))
            if (registeredActions.Remove(action)) action.ExecuteAction();

        bool IsMet(TriggerableActionCondition condition) =>
            condition.IsConditionSatisfied(condition.Id == TriggerConditions.MinMatch3Level ? level : decorated);
    }
}
