/*
 * Checks an address, opens it through OutsideServices.Pages or, when there is none, through
 * WebRequests, and reports the stages by events. The close button tells the listeners first and
 * then destroys its object.
 */
using ZKQuorl.Services;

namespace ZKQuorl;

/// <summary>Lies over the game while the player reads a page in their own browser.</summary>
public sealed class WebViewWrapper : Component
{
    public required Button closeButton { get; init; }

    public event Action<string>? OnUrlError, OnUrlStarted, OnUrlLoaded;
    public event Action? OnWebViewClosed;

    protected override void OnCreated() => closeButton.Clicked += OnCloseButtonClicked;

    public void LoadUrl(string url)
    {
        // The form is checked first because the constructor of Uri throws on malformed text. An
        // ftp address passes that check but is refused for its scheme.
        if (!Uri.IsWellFormedUriString(url, UriKind.Absolute) || new Uri(url).Scheme is not ("http" or "https"))
        {
            OnUrlError?.Invoke(url);
            return;
        }
        OnUrlStarted?.Invoke(url);
        // The callback may report further places, so OnUrlStarted can be raised more than once for
        // one call.
        if (OutsideServices.Pages is { } pages) pages.Open(url, there => OnUrlStarted?.Invoke(there));
        else new WebRequests().OpenURL(url);
        // Raised as soon as the call to open returns.
        OnUrlLoaded?.Invoke(url);
    }

    void OnCloseButtonClicked()
    {
        OnWebViewClosed?.Invoke();
        Object.Destroy();
    }

    protected override void OnDestroyed()
    {
        closeButton.RemoveListeners();
        OnUrlError = OnUrlStarted = OnUrlLoaded = null;
    }

    [Template("ZKWebView")]
    static SceneObject View()
    {
        var close = Kit.Cross().Hold(Anchor.UpperRight, 40, 30);
        return Kit.Panel(940, 420, Kit.Row(50, Kit.Stage(280, 280, Kit.Picture("icons/globe", 180).Hold(Anchor.Middle)), Kit.Sentence("page_in_browser", 52, 460).Aligned(Anchor.Left)).Hold(Anchor.Middle), close)
            .With(_ => new WebViewWrapper { closeButton = close.Get<Button>()! });
    }
}
