namespace Lunvik.House;

/// <summary>Shows on the floor where something may stand, and frames what is on trial there.</summary>
public sealed class PlaceOutline : Component
{
    SlotView slot = null!;

    public required SceneObject Empty { get; init; }
    public required SceneObject Trial { get; init; }

    protected override void OnCreated() => slot = Object.GetInParents<SlotView>()!;

    // Late, so that it changes together with what comes and goes there.
    protected override void OnLateUpdate()
    {
        if (SlotController.SelectedSlot?.SlotView == slot) Trial.Get<MeshRenderer>()!.Model!.Prepare();
        Trial.Active = slot.IsOnTrial;
        // Also without its pin, while the player looks for something to put there. What is on its way would only let it flash up.
        if (!slot.IsAwaitingDecoration) Empty.Active = !slot.HasVisibleDecoration(consideringDefault: true) && (slot.SlotButton.Object.Active || SlotController.SelectedSlot?.SlotView == slot);
    }
}
