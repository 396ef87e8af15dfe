using System.Numerics;

namespace Match3Base;

/// <summary>The moves that are left. When some are given, the number rolls up to the new one.</summary>
public sealed class CounterUI : Component
{
    const float Elasticity = .5f, FirstPunchSeconds = .2f, LongestRoll = 3;

    Sequence? tweenSequence;
    int currentValue;

    /// <summary>The one of the level that runs.</summary>
    public static CounterUI? instance { get; private set; }

    public required Text text { get; init; }
    public Vector3 scaleFactorAnimation { get; init; } = new(.15f);
    public float animationTime { get; init; } = .5f;

    /// <summary>Seconds for each move that is given.</summary>
    public float rollupIndividualTime { get; init; } = .25f;

    public Template? moreMovesFx { get; init; }
    public Template? bonusFX { get; init; }

    /// <summary>The number shown. Below 0 there is no limit.</summary>
    public int CurrentValue
    {
        get => currentValue;
        set
        {
            if (currentValue == value) return;
            currentValue = value;
            text.Value = value < 0 ? "∞" : "{0}".FormatInvariant(value);
        }
    }

    public static Vector3 GetCounterPosition() => instance?.text.Object.Position ?? default;

    protected override void OnCreated() => instance = this;

    protected override void OnDestroyed()
    {
        if (instance == this) instance = null;
    }

    public void UpdateCounter(int oldValue, int newValue, bool isInBonus)
    {
        // Who moves while it still rolls must not see it go on.
        tweenSequence?.Kill(complete: true);
        if (oldValue < newValue) RollUp(newValue);
        else if (isInBonus) CountBonus(newValue);
        else CurrentValue = newValue;
    }

    void RollUp(int newValue)
    {
        int heard = 0;
        // From the number on screen: a second gift may come while the first still rolls.
        float seconds = MathF.Min(rollupIndividualTime * (newValue - currentValue), LongestRoll);
        var roll = Tween.Value((float)currentValue, newValue, seconds, v => CurrentValue = (int)MathF.Ceiling(v)).Ease(Ease.Linear).OnUpdate(() =>
        {
            if (CurrentValue == heard) return;
            heard = CurrentValue;
            ZKApp.Audio.PlaySound("sfx_interface_moves_buy_numbers_count");
        });
        tweenSequence = Sequence.Of(Punch(FirstPunchSeconds), roll, Punch(animationTime).OnStart(() =>
        {
            Show(moreMovesFx);
            CurrentValue = newValue;
            ZKApp.Audio.PlaySound("sfx_interface_moves_buy_complete");
        })).For(this).Play();
    }

    void CountBonus(int newValue)
    {
        Tween.KillOf(text.Object, complete: true);
        // At once: the next move may be spent before a motion has begun.
        CurrentValue = newValue;
        Show(bonusFX);
        Punch(animationTime).Play();
    }

    Tween<float> Punch(float seconds) => text.Object.PunchScale(scaleFactorAnimation, seconds, elasticity: Elasticity);

    void Show(Template? effect)
    {
        // Beside the number, where it can lie behind it.
        if (effect is not null) ZKApp.InstanceManager.Instantiate(effect, text.Object.Parent!).Position = text.Object.Position;
    }
}
