using Lunvik.Economy;

namespace Lunvik.HUD;

/// <summary>How near the room's next gift is, in hundredths. It can be heard filling.</summary>
public sealed class DecorationRewardBarController : ProgressBarController, IDecorationRewardBarController, IDisposable
{
    const float Full = 100;

    ZKAudioHandle? fillSound;

    public event Action? OnStopBar;

    protected override void OnCreated()
    {
        base.OnCreated();
        GameServices.RegisterService<IDecorationRewardBarController>(this);
    }

    protected override void OnStarted()
    {
        View.StartChangeEvent += OnStartChange;
        View.FinishUpdatingEvent += OnFinish;
    }

    protected override void OnDestroyed() => Dispose();

    public void Dispose()
    {
        View.StartChangeEvent -= OnStartChange;
        View.FinishUpdatingEvent -= OnFinish;
    }

    public void Init(float currentValue, Sprite? barIcon)
    {
        Init(0, Full, currentValue);
        View.SetIcon(barIcon);
    }

    public void UpdateBar(float value, bool animated) => SetValue(value, animated);
    public void ResetBar() => UpdateBar(0, animated: false);

    void OnStartChange()
    {
        fillSound?.Stop();
        fillSound = ZKApp.Audio.PlaySound("sfx_customization_hud_beauty_points_bar_fill_loop");
    }

    void OnFinish()
    {
        fillSound?.Stop();
        fillSound = null;
        OnStopBar?.Invoke();
    }
}
