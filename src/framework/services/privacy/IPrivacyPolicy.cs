namespace ZKQuorl.Services;

public enum UserConsentState { NotAnswered = 0, Declined = 1, Accepted = 2 }

/// <summary>Whether the player agreed to be followed, and the pages that explain it.</summary>
public interface IPrivacyPolicy
{
    bool HasConsented { get; }
    void SetConsent(bool accepted);
    void OpenPrivacyPolicy();
    void OpenTermsOfService();
}

/// <summary>The game's way of asking. What it shows answers through <see cref="IPrivacyPolicy.SetConsent"/>.</summary>
public interface IUserConsentSolver
{
    Promise SolveConsent();
}
