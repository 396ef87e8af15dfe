using ZKQuorl.Services;

namespace Lunvik.General.Collection;

/// <summary>Whether the player can pay, and what is lacking.</summary>
public sealed class PurchaseAttempt
{
    public bool Succeeded;
    public Dictionary<ZKCreditType, int> MissingCredits = [];
}
