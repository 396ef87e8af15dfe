using Lunvik.Analytics;
using Lunvik.House;

namespace Lunvik.General.Collection;

/// <summary>The events of the panel, for rooms and for the display above them, which never see it.</summary>
public sealed partial class UICollectionDecorationCatalog
{
    sealed class Listeners
    {
        public Action<UIDecoration?, UIDecoration?>? DecorationFocusChange;
        public Action<UIDecoration>? DecorationBuyClick, DecorationEquipClick, DecorationLockedClick;
        public Action<UICollectionDecorationCatalog>? Open, Close, CloseButtonClick;
    }

    static readonly PerWorld<Listeners> listeners = new(static () => new());

    static Listeners Tell => listeners.Value;

    /// <summary>Gives the cell that was chosen before, and the new one.</summary>
    public static event Action<UIDecoration?, UIDecoration?>? OnDecorationFocusChange { add => Tell.DecorationFocusChange += value; remove => Tell.DecorationFocusChange -= value; }

    /// <summary>The first tells of a new decoration, the second of one that was bought before.</summary>
    public static event Action<UIDecoration>? OnDecorationBuyClick { add => Tell.DecorationBuyClick += value; remove => Tell.DecorationBuyClick -= value; }
    public static event Action<UIDecoration>? OnDecorationEquipClick { add => Tell.DecorationEquipClick += value; remove => Tell.DecorationEquipClick -= value; }
    public static event Action<UIDecoration>? OnDecorationLockedClick { add => Tell.DecorationLockedClick += value; remove => Tell.DecorationLockedClick -= value; }

    public static event Action<UICollectionDecorationCatalog>? OnOpen { add => Tell.Open += value; remove => Tell.Open -= value; }
    public static event Action<UICollectionDecorationCatalog>? OnClose { add => Tell.Close += value; remove => Tell.Close -= value; }
    public static event Action<UICollectionDecorationCatalog>? OnCloseButtonClick { add => Tell.CloseButtonClick += value; remove => Tell.CloseButtonClick -= value; }

    static void LogStarted(SlotController slot) => GameServices.GetService<IGameAnalytics>()?.DecorationStarted().LogDecorationStarted(
        GameServices.GetService<IGameAnalyticsParameterHub>()?.GetKeyValue(AnalyticsConstants.HOUSE_UID) as string,
        slot.RoomConfig.Id, slot.SlotModel.slotConfig.Id, slot.WasSeenCount);
}
