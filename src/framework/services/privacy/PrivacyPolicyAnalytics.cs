using System.ComponentModel;

namespace ZKQuorl.Services;

public interface IPrivacyPolicyAnalytics
{
    void LogPrivacyConsentChanged(UserConsentState previousStatus, UserConsentState newStatus);
    void LogTermsOfServiceOpened();
    void LogPrivacyPolicyOpened();
}

public sealed class PrivacyPolicyAnalytics(IAnalytics analytics) : IPrivacyPolicyAnalytics
{
    readonly IAnalytics analytics = analytics ?? throw new ArgumentNullException(nameof(analytics));

    public void LogPrivacyConsentChanged(UserConsentState previousStatus, UserConsentState newStatus)
    {
        if (newStatus == UserConsentState.NotAnswered) throw new InvalidEnumArgumentException("newStatus can not be NotAnswered.");
        List<AnalyticsParameter> parameters = [new("new_status", newStatus == UserConsentState.Accepted)];
        if (previousStatus != UserConsentState.NotAnswered) parameters.Add(new("previous_status", previousStatus == UserConsentState.Accepted));
        analytics.SendEvent("zk_privacy_consent_changed", parameters);
    }

    public void LogTermsOfServiceOpened() => analytics.SendEvent("zk_opened_tos", []);
    public void LogPrivacyPolicyOpened() => analytics.SendEvent("zk_opened_pp", []);
}
