/*
 * Turns social events into named parameters and passes them to IAnalytics. Both methods build a
 * list, leave out what is unknown and send it as one event.
 */
namespace ZKQuorl.Services;

public enum FacebookTransaction { Accept = 0, Ask = 1, Claim = 2, Invite = 3, Send = 4 }
public enum FacebookLoginAction { LogIn = 0, LogOut = 1 }

/// <summary>Reports logins to the network, and what friends send each other.</summary>
public interface ISocialAnalytics
{
    void LogFacebookLogin(FacebookLoginAction facebookAction, ZKLoginUser? loggedUser, IReadOnlyCollection<ZKSocialUser>? userFriends);
    void LogFacebookTransaction(FacebookTransaction transactionType, string? fbFromID, string? fbToID, string? productName);
}

public sealed class SocialAnalytics(IAnalytics analytics) : ISocialAnalytics
{
    readonly IAnalytics analytics = analytics ?? throw new ArgumentNullException(nameof(analytics));

    public void LogFacebookLogin(FacebookLoginAction facebookAction, ZKLoginUser? loggedUser, IReadOnlyCollection<ZKSocialUser>? userFriends)
    {
        // The value is the member's name in lower case, LogIn becoming "login", so renaming a
        // member changes the reports.
        List<AnalyticsParameter> parameters = [new("fb_action", facebookAction.ToString().ToLowerInvariant())];
        // The event goes out even without a user, with the action alone.
        if (loggedUser is null) this.LogError("There is no logged user (value is null). Sending only action parameter.");
        else
        {
            parameters.AddRange([new("fb_name", loggedUser.Name), new("fb_id", loggedUser.UserId), new("fb_profile_pic_link", loggedUser.PictureUrl)]);
            // Left out when the friends are unknown, so that this differs from a count of 0.
            if (userFriends is not null) parameters.Add(new("fb_friends_in_app", userFriends.Count));
        }
        analytics.SendEvent("zk_facebook_login", parameters);
    }

    /// <summary>
    /// Callers deliberately pass their values shifted by one: the object arrives as fbFromID, the
    /// sender as fbToID and the recipient as productName.
    /// </summary>
    public void LogFacebookTransaction(FacebookTransaction transactionType, string? fbFromID, string? fbToID, string? productName)
    {
        List<AnalyticsParameter> parameters =
            [new("fb_transaction_type", transactionType.ToString().ToLowerInvariant()), new("fb_from_id", fbFromID), new("product_name", productName)];
        // Only this one is dropped when empty; the other parameters are sent even if null.
        if (!string.IsNullOrEmpty(fbToID)) parameters.Add(new("fb_to_id", fbToID));
        analytics.SendEvent("zk_facebook_transaction", parameters);
    }
}
