namespace Lunvik.Economy;

/// <summary>Shows an ad at a place, as soon as there is one.</summary>
public class UIRewardedAdButton : Component
{
    Button button = null!;

    protected RewardedVideoControllerBase? RewardedVideoController { get; private set; }

    /// <summary>The ad was seen to its end, and has paid.</summary>
    public event Action? OnRewardWin;

    public virtual bool ShouldShowMySelf => RewardedVideoController is { CanShowAd: true } place && place.IsAvailable();

    protected override void OnCreated()
    {
        button = Get<Button>()!;
        button.Clicked += ShowAdOnClick;
    }

    public void Init(RewardedVideoControllerBase controller)
    {
        RewardedVideoController = controller;
        controller.OnAdRequestValid += UpdateUI;
        controller.OnAdRequestInValid += UpdateUI;
        controller.OnRewardedVideoFinished += UpdateUI;
        controller.OnRewardedVideoWatchedSuccessfully += OnRewardedVideoWatchedSuccessfully;
        UpdateUI();
    }

    protected override void OnDestroyed()
    {
        if (RewardedVideoController is not { } controller) return;
        controller.OnAdRequestValid -= UpdateUI;
        controller.OnAdRequestInValid -= UpdateUI;
        controller.OnRewardedVideoFinished -= UpdateUI;
        controller.OnRewardedVideoWatchedSuccessfully -= OnRewardedVideoWatchedSuccessfully;
    }

    void OnRewardedVideoWatchedSuccessfully(List<RewardBase> rewards)
    {
        UpdateUI();
        OnRewardWin?.Invoke();
    }

    /// <summary>It can be used while there is an ad.</summary>
    public void UpdateUI() => button.Interactable = ShouldShowMySelf;

    protected virtual void ShowAdOnClick()
    {
        if (!ShouldShowMySelf) return;
        RewardedVideoController!.ShowAd();
        button.Interactable = false;
    }
}

/// <summary>A life for an ad.</summary>
public sealed class UIRewardedAdLivesButton : UIRewardedAdButton
{
    protected override void ShowAdOnClick()
    {
        if (RewardedVideoController?.IsAvailable() == true) base.ShowAdOnClick();
        else ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.RewardAdNotReady);
    }
}
