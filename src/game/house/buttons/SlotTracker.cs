namespace Lunvik.House;

/// <summary>Counts places with something new that can't be seen from here.</summary>
public sealed class SlotTracker : Component
{
    List<SlotHider> slots = [];
    int hiddenSlots;

    public event Action<int>? UpdateHiddenSlots;

    /// <summary>Another house is open.</summary>
    public void Reset()
    {
        StopListening();
        slots = Scenes.All<SlotHider>();
        foreach (var slot in slots) slot.OnVisibilityChanged += HandleOnVisibilityChanged;
        Tell(CountHiddenSlots());
    }

    protected override void OnDestroyed() => StopListening();

    void StopListening()
    {
        foreach (var slot in slots) slot.OnVisibilityChanged -= HandleOnVisibilityChanged;
    }

    int CountHiddenSlots() => slots.Count(static s => s.IsHidden() && s.SlotView.SlotButton.NewTag.ActiveInTree);

    void HandleOnVisibilityChanged(SlotHider sender)
    {
        if (CountHiddenSlots() is var count && count != hiddenSlots) Tell(count);
    }

    void Tell(int count)
    {
        hiddenSlots = count;
        UpdateHiddenSlots?.Invoke(count);
    }
}
