using ZKQuorl.Services;

namespace ZKQuorl;

/// <summary>Shows a page within the game. On this machine that is its address, and the player's own browser opens it.</summary>
public sealed class WebViewWrapper : Component
{
    public required Button closeButton { get; init; }
    public required Rect webViewHeader { get; init; }
    public required Text page { get; init; }

    public event Action<string>? OnUrlError, OnUrlStarted, OnUrlLoaded;
    public event Action? OnWebViewClosed;

    protected override void OnCreated() => closeButton.Clicked += OnCloseButtonClicked;

    /// <summary>The page begins below the header.</summary>
    protected override void OnStarted() => page.Rect.OffsetMax = new(page.Rect.OffsetMax.X, -MathF.Floor(webViewHeader.Height * Object.LocalScale.Y));

    public void LoadUrl(string url)
    {
        if (!Uri.IsWellFormedUriString(url, UriKind.Absolute) || new Uri(url).Scheme is not ("http" or "https"))
        {
            OnUrlError?.Invoke(url);
            return;
        }
        OnUrlStarted?.Invoke(url);
        page.Value = url;
        if (OutsideServices.Pages is { } pages) pages.Open(url, there => OnUrlStarted?.Invoke(there));
        else new WebRequests().OpenURL(url);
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
        var (close, header) = (Kit.Cross().Hold(Anchor.UpperRight, -20, -10), new SceneObject("Header") { new Rect { AnchorMin = Anchor.UpperLeft, AnchorMax = Anchor.UpperRight, Pivot = Anchor.Top, SizeDelta = new(0, 130) } });
        var page = Kit.Sentence("", 40);
        page.Rect.Fill(60, 0, 60, 40);
        return Kit.Panel(1500, 900, header, page, close)
            .With(_ => new WebViewWrapper { closeButton = close.Get<Button>()!, webViewHeader = header.Rect, page = page.Get<Text>()! });
    }
}
