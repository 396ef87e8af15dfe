/*
 * Runs the survey popup from invitation to reward. Accepting opens a web view at the survey's
 * address with the player's identifier added, and the invitation gives way to it. OnUrlStarted
 * watches the addresses the page starts; the thank-you address marks the survey completed, gives
 * the rewards and leaves for the next screen. Closing the page before that counts as a refusal.
 * The SurveyInfo must come in as ScreenParams, as SurveyOfferController sends it.
 */
using Lunvik.Analytics;
using Lunvik.Economy;

namespace Lunvik.Survey;

/// <summary>Invites to the survey and shows it. Who comes to its last page has answered it.</summary>
public sealed class SurveyCompletionController : TweenPopupBase
{
    public const string SURVEY_TARGET_URL = "https://pricklepear.example/survey/thanks";
    const string USER_ID_SURVEY_URL_SUFFIX = "userid=";

    readonly SurveyCompletionModel surveyCompletionModel = new();
    readonly IGameAnalytics gameAnalytics = GameServices.GetService<IGameAnalytics>()!;
    readonly string authUserId = ZKApp.Auth.GetGameUserId();
    SurveyInfo surveyInfo = null!;
    WebViewWrapper? webView;

    public required Button acceptButton { get; init; }
    public required Button refuseButton { get; init; }
    public required SceneObject rewardNoticeText { get; init; }

    SceneObject Invitation => Object.Below("Panel");

    protected override void OnStarted()
    {
        surveyInfo = (SurveyInfo)ScreenParams!;
        rewardNoticeText.Active = surveyInfo.IsRewardNoticeActive;
        acceptButton.Clicked += OnSurveyOfferAccepted;
        refuseButton.Clicked += OnSurveyOfferRefused;
    }

    /// <summary>
    /// Only logs; the popup is left through the BackKey trigger that Build ties to the same button.
    /// </summary>
    void OnSurveyOfferRefused() => gameAnalytics.SurveyRejected().LogSurveyRejected(surveyInfo.SurveyId);

    void OnSurveyOfferAccepted()
    {
        // One page at a time: a second click while it is open does nothing.
        if (webView.Exists()) return;
        var page = Template.At("ZKWebView")!.Copy(Object);
        page.Hold(Anchor.Middle);
        webView = page.Get<WebViewWrapper>()!;
        // The handlers are attached before LoadUrl, so that nothing raised during loading is
        // missed.
        webView.OnUrlStarted += OnUrlStarted;
        webView.OnUrlError += _ => CloseWebView();
        webView.OnWebViewClosed += OnWebViewClosed;
        webView.LoadUrl(GetSurveyUrlWIthUserIdAppended(surveyInfo.SurveyUrl, authUserId));
        gameAnalytics.SurveyStarted().LogSurveyStarted(surveyInfo.SurveyId, authUserId);
        // An error during LoadUrl may already have destroyed the page through CloseWebView; then
        // the invitation stays.
        if (webView.Exists()) GiveWayTo(page);
    }

    void GiveWayTo(SceneObject page)
    {
        Invitation.Add<CanvasGroup>().FadeTo(0, .14f).Unscaled().OnComplete(() => Invitation.Active = false).Play();
        page.ScaleTo(1, .22f).From(.7f).Ease(Ease.OutBack).Unscaled().Play();
    }

    /// <summary>The identifier comes from outside: it mustn't change what else the address says.</summary>
    public static string GetSurveyUrlWIthUserIdAppended(string url, string userId)
    {
        // The parameter has to go before any fragment. For "a?b=1#c" and the user "x&y", end is 5,
        // the part before it already has a question mark, and the result is
        // "a?b=1&userid=x%26y#c".
        int end = url.IndexOf('#') is >= 0 and var mark ? mark : url.Length;
        return url[..end] + (url[..end].Contains('?') ? "&" : "?") + USER_ID_SURVEY_URL_SUFFIX + Uri.EscapeDataString(userId) + url[end..];
    }

    void OnUrlStarted(string url)
    {
        // The address must match exactly, and the completed check keeps a second start of the same
        // page from giving the rewards again.
        if (url == SURVEY_TARGET_URL && !surveyCompletionModel.IsSurveyCompleted(surveyInfo.SurveyId)) OnSurveyCompleted();
    }

    void OnWebViewClosed()
    {
        // Clicking the button in code runs both the refusal log and the way back, just as a
        // player's click does.
        if (!surveyCompletionModel.IsSurveyCompleted(surveyInfo.SurveyId)) refuseButton.Click();
    }

    void CloseWebView()
    {
        webView?.Object.Destroy();
        webView = null;
    }

    void OnSurveyCompleted()
    {
        // Of several sets the first is used. With no set at all, prizes is null, rewards is
        // converted from an empty list, and the survey still counts as completed.
        var prizes = surveyInfo.SurveyRewardList is [var first, ..] ? first : null;
        var rewards = RewardPrizesRemoteConfigEntry.ConvertWhatCanBeGiven(prizes ?? [], surveyInfo.SurveyId);
        GameStatus.Instance.CreditsSystem.SaveTogether(() =>
        {
            surveyCompletionModel.SetSurveyCompleted(surveyInfo.SurveyId);
            rewards.ForEach(static r => r.GiveReward());
        });
        gameAnalytics.SurveyFinished().LogSurveyFinishedAnalytics(surveyInfo.SurveyId, prizes, authUserId);
        // Without rewards there is nothing to show, so the popup just closes; otherwise the reward
        // screen follows and gets the House trigger to dispatch.
        if (rewards is []) Flow.DispatchTrigger(ZKMachinaTriggers.BackKey);
        else Flow.DispatchTrigger(ZKMachinaTriggers.Reward,
            new RewardScreenParams { RewardsBundle = new() { Rewards = rewards }, CustomTriggerToDispatch = ZKMachinaTriggers.House });
    }

    [Template("Screens/Survey")]
    static SceneObject Build()
    {
        var notice = Kit.Sentence("survey_gift", 46, 336).Aligned(Anchor.Left);
        (notice.Get<Text>()!.Weight, notice.Get<Text>()!.Colour) = (Weight.Display, Paint.Heading);
        var words = Kit.Column(14, Kit.Sentence("survey_question", 46, 336).Aligned(Anchor.Left), notice);
        // The names Refuse and Accept are looked up again below, so a renamed button must be
        // renamed there too.
        return Kit.Popup("survey_title",
                Kit.Row(Kit.Stage(280, 280, Kit.Picture("icons/letter", 200).Hold(Anchor.Middle)), words),
                Kit.Row(Kit.Button("not_now", Look.Red, 272, 112).Named("Refuse"), Kit.Button("survey_go", Look.Green, 336, 138).Named("Accept")))
            .Named("SurveyInvitation")
            .With(p => new SurveyCompletionController { acceptButton = p.Button("Accept"), refuseButton = p.Button("Refuse"), rewardNoticeText = notice })
            .Leading("Refuse", ZKMachinaTriggers.BackKey);
    }
}
