using System.Collections;
using ZKQuorl.Flow;

namespace ZKQuorl;

/// <summary>A screen of the flow. Its four motions are routines that the flow waits for.</summary>
public class ZKMachinaScreenBase : ZKScreenBase
{
    /// <summary>What lies behind the screen in place of the usual dark.</summary>
    public Template? CustomModal { get; set; }

    /// <summary>Off: the scene behind it stays bright and can be touched.</summary>
    public bool UsesDefaultModal { get; set; } = true;

    public bool IsFocused { get; private set; }

    protected static ZKMachina Flow => ZKMachina.Instance;

    /// <summary>What the trigger brought, or the state's own.</summary>
    public Asset? ScreenParams { get; set; }

    public event Action? OnFocus, OnBeginFocus, OnLoseFocus, OnBeginLoseFocus;

    /// <summary>Called when the parameters are set, before the screen shows.</summary>
    public virtual void Initialize() => Object.Active = false;

    public override void Show(Action? callback = null)
    {
        RaiseBeginShow();
        Animate(ShowAnimation, () =>
        {
            IsShowing = IsFocused = true;
            RaiseShow();
            callback?.Invoke();
        });
    }

    public override void Hide(Action? callback = null)
    {
        RaiseBeginHide();
        Animate(HideAnimation, () =>
        {
            IsShowing = IsFocused = false;
            RaiseHide();
            callback?.Invoke();
        });
    }

    /// <summary>It comes back to the front.</summary>
    public void Focus(Action? callback = null)
    {
        Raise(OnBeginFocus);
        Animate(FocusAnimation, () =>
        {
            IsFocused = true;
            Raise(OnFocus);
            callback?.Invoke();
        });
    }

    /// <summary>Another one comes over it.</summary>
    public void LoseFocus(Action? callback = null)
    {
        Raise(OnBeginLoseFocus);
        Animate(LoseFocusAnimation, () =>
        {
            IsFocused = false;
            Raise(OnLoseFocus);
            callback?.Invoke();
        });
    }

    // A motion without steps takes one frame.
    protected virtual IEnumerator? ShowAnimation()
    {
        Object.Active = true;
        return null;
    }

    protected virtual IEnumerator? HideAnimation()
    {
        Object.Active = false;
        return null;
    }

    protected virtual IEnumerator? FocusAnimation() => ShowAnimation();
    protected virtual IEnumerator? LoseFocusAnimation() => HideAnimation();

    /// <summary>The routine runs on the flow's object, since the screen's may be inactive meanwhile.</summary>
    static void Animate(Func<IEnumerator?> animation, Action then)
    {
        var flow = Flow;
        flow.Run(Steps());

        // A motion that fails is over, or the flow would wait for it for ever.
        IEnumerator Steps()
        {
            yield return flow.Run(Begin());
            then();
        }

        IEnumerator Begin()
        {
            yield return animation();
        }
    }
}

/// <summary>The plain base of popups.</summary>
public class ZKMachinaPopupBase : ZKMachinaScreenBase;
