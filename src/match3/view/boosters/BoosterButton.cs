using ZKMatch3Base;

namespace Match3Base;

/// <summary>One kind of booster to take along or to use: how many the player has, whether it can be had yet, and whether it is chosen.</summary>
public abstract class BoosterButton : Component
{
    const float PressedSize = .85f, PressSeconds = .2f;

    static readonly Colour chosenTint = new(1, .92f, .016f, 1);

    Func<Match3BoosterBase, bool>? isBoosterLocked;
    ICanSelectBooster? canSelectBooster;

    /// <summary>The player wants one and has none.</summary>
    public event Action<Match3BoosterBase>? NotEnoughBoosterEvent;
    public event Action<bool, BoosterButton>? OnToggleChange;

    public required Match3BoosterBase Booster { get; init; }
    public required Image LayoutIcon { get; init; }
    public required Image LockedIcon { get; init; }
    public required SceneObject CheckIcon { get; init; }

    /// <summary>Invites to buy more.</summary>
    public required SceneObject LayoutMoreIcon { get; init; }

    public required Text BoosterAmount { get; init; }

    /// <summary>The number with what it stands on.</summary>
    public required SceneObject AmountBadge { get; init; }

    public required SceneObject UnlockedButton { get; init; }
    public required SceneObject LockedButton { get; init; }

    /// <summary>Shows whether it is chosen, by one of two sprites or by its tint.</summary>
    public required Image AvailableStatus { get; init; }
    public Sprite? AvailableStatusSpriteSelected { get; init; }
    public Sprite? AvailableStatusSpriteDeselected { get; init; }

    /// <summary>Lit while a tutorial speaks of it.</summary>
    public required SceneObject SpotlightMask { get; init; }

    public Toggle Toggle { get; private set; } = null!;

    static ICredits? Credits => GameServices.GetService<ICredits>();

    protected override void OnCreated()
    {
        Toggle = Get<Toggle>()!;
        Toggle.Changed += OnToggle;
    }

    protected override void OnStarted()
    {
        if (Credits is { } credits) credits.CreditChangedEvent += OnValueChange;
    }

    protected override void OnDestroyed()
    {
        if (Credits is { } credits) credits.CreditChangedEvent -= OnValueChange;
    }

    public void Init(Func<Match3BoosterBase, bool> isBoosterLocked, ICanSelectBooster? canSelectBooster)
    {
        this.isBoosterLocked = isBoosterLocked;
        this.canSelectBooster = canSelectBooster;
        LayoutIcon.Sprite = Booster.Icon;
        LockedIcon.Sprite = Booster.Icon?.Asleep;
        Toggle.Changed += OnToggleValueChanged;
        UpdateAmount(isBoosterLocked(Booster));
    }

    public int GetBoosterAmount() => (int)(Credits?.GetCreditValue(Booster.Credit.ToString()) ?? 0);

    public bool CanSelect() => canSelectBooster?.CanSelectBooster(Booster) ?? true;

    /// <summary>Shows how many there are now.</summary>
    public void UpdateAmount(bool isLocked)
    {
        int amount = GetBoosterAmount();
        LockedButton.Active = isLocked;
        UnlockedButton.Active = !isLocked;
        LayoutIcon.Object.Active = !isLocked;
        Toggle.Interactable = !isLocked;
        BoosterAmount.Value = "{0}".FormatInvariant(amount);
        AmountBadge.Active = amount > 0 && !isLocked && !Toggle.IsOn;
        LayoutMoreIcon.Active = !isLocked && amount == 0;
        AvailableStatus.Object.Active = !isLocked && amount >= 0;
    }

    /// <summary>Looks chosen or not. Forced, also where it may not be chosen.</summary>
    public void ToggleBoosterSelection(bool force)
    {
        if (!force && !CanSelect()) return;
        CheckIcon.Active = Toggle.IsOn;
        AmountBadge.Active = GetBoosterAmount() > 0 && !Toggle.IsOn;
        if (AvailableStatusSpriteSelected is not null && AvailableStatusSpriteDeselected is not null)
            AvailableStatus.Sprite = Toggle.IsOn ? AvailableStatusSpriteSelected : AvailableStatusSpriteDeselected;
        else AvailableStatus.Colour = Toggle.IsOn ? chosenTint : Colour.White;
    }

    void OnToggle(bool isOn) => OnToggle();

    public virtual void OnToggle()
    {
        if (GetBoosterAmount() > 0)
        {
            ToggleBoosterSelection(false);
            return;
        }
        if (Toggle.IsOn && CanSelect()) NotEnoughBoosterEvent?.Invoke(Booster);
        Toggle.IsOn = false;
    }

    void OnToggleValueChanged(bool isOn) => OnToggleChange?.Invoke(isOn, this);

    void OnValueChange(string creditType)
    {
        if (isBoosterLocked is not null) UpdateAmount(isBoosterLocked(Booster));
    }

    public void OnPress()
    {
        if (!CanSelect()) return;
        ScaleTo(PressedSize);
        if (LockedButton.Active) ZKApp.Audio.PlaySound("sfx_interface_generic_booster_locked");
    }

    public void OnRelease() => ScaleTo(1);

    void ScaleTo(float size)
    {
        Tween.KillOf(Object);
        Object.ScaleTo(size, PressSeconds).Ease(Ease.OutBack).Unscaled().Play();
    }
}

/// <summary>Chosen before a level, which then begins with it.</summary>
public sealed class PreGameBoosterButton : BoosterButton;

/// <summary>Hands the touches of its object on to the booster button beside it.</summary>
sealed class BoosterPress : Component, IPointerDown, IPointerUp
{
    public void OnPointerDown(Pointer pointer) => Get<BoosterButton>()!.OnPress();
    public void OnPointerUp(Pointer pointer) => Get<BoosterButton>()!.OnRelease();
}
