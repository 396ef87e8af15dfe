namespace ZKQuorl.Flow;

/// <summary>Sends a trigger when the button on its object is clicked.</summary>
public sealed class ZKMachinaTriggerButton(ZKMachinaTriggers trigger = ZKMachinaTriggers.BackKey) : Component
{
    Button? button;

    public ZKMachinaTriggers TriggerToDispatch { get; set; } = trigger;
    public Asset? Parameters { get; set; }

    public void SetTrigger(ZKMachinaTriggers trigger) => TriggerToDispatch = trigger;
    public void DispatchTrigger() => ZKMachina.Instance.DispatchTrigger(TriggerToDispatch, Parameters);

    /// <summary>Does nothing while another trigger is under way: in the state to which that leads, this one may mean something else.</summary>
    void Click()
    {
        if (ZKMachina.Instance.IsIdle) DispatchTrigger();
    }

    protected override void OnCreated()
    {
        button = Get<Button>();
        if (button is not null) button.Clicked += Click;
        if (!Enum.IsDefined(TriggerToDispatch)) this.LogError("Invalid ZKMachina trigger! It won't work! Scene Object: {0}", Object.Name);
    }

    protected override void OnDestroyed() => button?.RemoveListeners();
}
