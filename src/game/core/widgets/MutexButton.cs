namespace Lunvik.Core;

/// <summary>One of several buttons of which only the first tap counts.</summary>
public sealed class MutexButton : Component
{
    Button? button;
    MutexButtonController? controller;

    public MutexButtonController? Controller
    {
        get => controller;
        set
        {
            controller = value;
            if (button is not null) value?.Register(this);
        }
    }

    public event Action<MutexButton>? OnMutexButtonClick;

    protected override void OnCreated()
    {
        button = Get<Button>();
        if (button is null) return;
        button.Clicked += Click;
        controller?.Register(this);
    }

    protected override void OnDestroyed()
    {
        if (button is not null) button.Clicked -= Click;
        controller?.Unregister(this);
    }

    void Click() => OnMutexButtonClick?.Invoke(this);

    public void Lock() => SetInteractable(false);
    public void Unlock() => SetInteractable(true);

    void SetInteractable(bool on)
    {
        if (button.Exists()) button.Interactable = on;
    }
}

/// <summary>Locks all its buttons as soon as one is tapped, until it's told otherwise or a moment has passed.</summary>
public sealed class MutexButtonController : Component
{
    readonly HashSet<MutexButton> buttons = [];
    Routine? unlocking;

    public bool AutoUnlockAfterSeconds { get; init; }
    public float UnlockDelay { get; init; } = .1f;

    public void Register(MutexButton? button)
    {
        if (button is null || !buttons.Add(button)) return;
        button.OnMutexButtonClick += OnClick;
        if (button.Controller != this) button.Controller = this;
    }

    public void Unregister(MutexButton? button)
    {
        if (button is null || !buttons.Remove(button)) return;
        button.OnMutexButtonClick -= OnClick;
        button.Controller = null;
    }

    void OnClick(MutexButton clicked)
    {
        if (!Enabled) return;
        LockAll();
        if (!AutoUnlockAfterSeconds) return;
        unlocking?.Stop();
        unlocking = Run(Unlock());
    }

    System.Collections.IEnumerator Unlock()
    {
        yield return Wait.Seconds(UnlockDelay);
        UnlockAll();
    }

    public void LockAll()
    {
        foreach (var button in buttons) button.Lock();
    }

    public void UnlockAll()
    {
        foreach (var button in buttons) button.Unlock();
    }
}
