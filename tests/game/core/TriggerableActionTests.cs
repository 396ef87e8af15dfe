using Lunvik.Core;
using Lunvik.Economy;
using Lunvik.House;
using Lunvik.Persistence;
using ZKQuorl.Flow;
using static Lunvik.Core.TriggerConditions;

namespace Game.Tests.Core;

public sealed class TriggerableActionTests : IDisposable
{
    readonly Player player = new();
    readonly ZKMachinaMockImplementation screens = new();
    readonly Houses houses = new();
    readonly Match3System levels;
    readonly TriggerableActionController controller;
    readonly List<string> happened = [];

    public TriggerableActionTests()
    {
        levels = new(new EconomyRemoteConfig());
        controller = new(screens, levels, houses);
    }

    public void Dispose() => player.Dispose();

    sealed class Houses : IGameProgression
    {
        public int Decorated;
        public int GetTotalSumOfEquippedSlots() => Decorated;
        public HouseProgression? GetHouseProgression(string houseId) => null;
        public void UpdateHouseProgressionState(string houseId, SlotModel slotModel) { }
        public bool HasNextHouse(string houseId) => false;
        public void UnlockNextHouse(string houseId) { }
        public string? GetNextHouseId(string houseId) => null;
        public bool IsHouseEnabled(string houseId) => false;
    }

    void Wait(string id, params TriggerableActionCondition[] conditions)
    {
        var action = new TriggerableAction { Id = id, Conditions = [.. conditions] };
        action.TriggerAction += () => happened.Add(id);
        controller.RegisterTriggerableAction(action);
    }

    string ComeHome(int level, int decorated)
    {
        levels.SetMatch3Level(level);
        houses.Decorated = decorated;
        happened.Clear();
        screens.TriggerRegisteredStateListeners(ZKMachinaStates.HOUSE, StateCallback.OnReturnToFront);
        return string.Join(' ', happened);
    }

    [Fact]
    public void What_waits_happens_once_when_all_its_conditions_are_met()
    {
        Wait("both", new(MinDecoratedSlots, 10), new(MinMatch3Level, 5));
        Wait("level", new TriggerableActionCondition(MinMatch3Level, 5));
        Wait("never");
        Assert.Equal("", ComeHome(level: 3, decorated: 12));
        Assert.Equal("level", ComeHome(level: 4, decorated: 9));
        Assert.Equal("both", ComeHome(level: 4, decorated: 10));
        Assert.Equal("", ComeHome(level: 9, decorated: 20));
        Wait("late", new TriggerableActionCondition(MinMatch3Level, 0));
        controller.Dispose();
        Assert.Equal("", ComeHome(level: 9, decorated: 20));
    }
}
