namespace Lunvik.House;

/// <summary>A slot of the open house and what stands in it.</summary>
public sealed class SlotModel(SlotConfig slotConfig)
{
    public SlotConfig slotConfig { get; } = slotConfig;
    public DecorationConfig? EquippedDecoration { get; set; }
}
