namespace Lunvik.HUD;

/// <summary>A button of the display that is there only while it has something to offer.</summary>
public interface IDeactivatableHudButton
{
    void SetOnClickAction(Action action);
    void Dispose();
    void Show();
    void Hide();
    /// <summary>From now on no screen shows the button.</summary>
    void Deactivate();
    /// <summary>The next screen shows the button again.</summary>
    void Activate();

    /// <summary>The button comes or goes at once, and stays so on the screens that follow.</summary>
    void SetAvailable(bool isAvailable)
    {
        if (isAvailable)
        {
            Activate();
            Show();
        }
        else
        {
            Hide();
            Deactivate();
        }
    }
}

public class DeactivatableHudButton : IDeactivatableHudButton
{
    const float Seconds = .1f;

    /// <summary>None where the element is left out from outside.</summary>
    protected HUDElement? Element { get; }
    readonly Button? button;

    public DeactivatableHudButton(string elementId)
    {
        Element = HUDController.Instance.GetHUDElementById(elementId);
        if (Element is null) return;
        button = Element.Object.GetInChildren<Button>();
        Element.IsDeactivated = true;
        Hide();
    }

    public void SetOnClickAction(Action action)
    {
        if (button is not null) button.Clicked += action;
    }

    public void Dispose() => button?.RemoveListeners();

    public void Show()
    {
        if (Element is not { IsShown: false }) return;
        Element.Object.Active = true;
        Element.Show(Ease.Linear, Seconds);
    }

    public void Hide()
    {
        if (Element is not { IsShown: true }) return;
        Element.Hide(Ease.Linear, Seconds);
        Element.Object.Active = false;
    }

    public void Deactivate()
    {
        if (Element is not null) Element.IsDeactivated = true;
    }

    public void Activate()
    {
        if (Element is null) return;
        Element.IsDeactivated = false;
        Element.Object.Active = true;
    }
}
