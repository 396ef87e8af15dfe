using ZKMatch3Base;

namespace Match3Base;

/// <summary>Takes a tool in hand for the next tap on the board.</summary>
public sealed class InGameBoosterButton : BoosterButton, IInGameBoosterButton
{
    bool toggleForced;

    public BoosterView? boosterView { get; set; }

    Match3BoosterBase IInGameBoosterButton.Booster => Booster;

    public override void OnToggle()
    {
        base.OnToggle();
        Match3Services.Instance.GetService<IEventManager>()?.DispatchEvent<OnToggleInGameBooster>();
        bool forced = toggleForced;
        toggleForced = false;
        if (Toggle.IsOn) boosterView?.SelectInGameBooster(this);
        else boosterView?.UnselectInGameBooster(this, forced);
    }

    /// <summary>The rules put it back, whatever the player may choose now.</summary>
    public void ForceDeselect()
    {
        toggleForced = Toggle.IsOn;
        Toggle.IsOn = false;
        ToggleBoosterSelection(true);
    }

    public void Deselect()
    {
        Toggle.IsOn = false;
        ToggleBoosterSelection(false);
    }
}
