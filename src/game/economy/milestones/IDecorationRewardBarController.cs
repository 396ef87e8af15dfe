namespace Lunvik.Economy;

/// <summary>The bar above the house that fills towards the room's next reward.</summary>
public interface IDecorationRewardBarController
{
    event Action? OnStopBar;

    /// <param name="currentValue">From 0 to 100.</param>
    void Init(float currentValue, Sprite? barIcon);
    void UpdateBar(float value, bool animated);
    void ResetBar();
}
