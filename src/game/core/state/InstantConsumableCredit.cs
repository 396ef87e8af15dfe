namespace Lunvik.Persistence;

/// <summary>Turns bought or won minutes at once into a time without limits.</summary>
public sealed class InstantConsumableCredit
{
    const double SecondsInMinute = 60;
    const string Minutes = nameof(ZKCreditType.infinity_lives);

    readonly ICredits credits;

    public InstantConsumableCredit(ICredits credits, IEventManager eventManager)
    {
        this.credits = credits;
        eventManager.AddEventListener<OnSuccessfulBuyWithIAPEvent>(HandleInstantConsumableCredit);
    }

    // What the shop delivered has usually been turned into time already, by the change of the balance.
    void HandleInstantConsumableCredit(OnSuccessfulBuyWithIAPEvent? e)
    {
        if (e?.CreditsToReceive.ContainsKey(Minutes) == true && credits.GetCreditValue(Minutes) is > 0 and var left) AddInfinityLives(left);
    }

    public void AddInfinityLives(double duration)
    {
        GameStatus.Instance.LivesSystem.AddInfinityLives(duration * SecondsInMinute);
        credits.SetCredits(Minutes, 0, "instant_credit_use");
    }
}
