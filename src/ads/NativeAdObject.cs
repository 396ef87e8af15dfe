namespace ZKQuorl.Ads;

/// <summary>A view of the game's own that an ad network fills with its words and pictures.</summary>
public sealed class NativeAdObject : Component
{
    Action? destroyCallback;

    public required Text Title { get; init; }
    public Text? SocialContext { get; init; }
    public Text? Body { get; init; }
    public Text? Sponsored { get; init; }
    /// <summary>There is at least this or <see cref="MediaView"/>.</summary>
    public Image? IconImage { get; init; }
    public Image? MediaView { get; init; }
    public required Button CallToActionButton { get; init; }
    public required Image AdChoicesImage { get; init; }
    public Text? AdChoicesText { get; init; }

    protected override void OnCreated()
    {
        if (IconImage is null && MediaView is null) throw new ArgumentNullException("Icon and Media null");
    }

    /// <param name="destroyCallback">Told once when the view is no longer needed.</param>
    public void Set(string title, string social, string body, string sponsored, string callToAction, string adChoices, Action? destroyCallback)
    {
        SetText(Title, title);
        SetText(SocialContext, social);
        SetText(Body, body);
        SetText(Sponsored, sponsored);
        SetText(CallToActionButton.Object.GetInChildren<Text>(), callToAction);
        SetText(AdChoicesText, adChoices);
        if (destroyCallback is not null) this.destroyCallback = destroyCallback;
    }

    public static void SetText(Text? label, string text)
    {
        if (label is not null) label.Value = text;
    }

    public void Dispose()
    {
        var told = destroyCallback;
        destroyCallback = null;
        told?.Invoke();
    }

    protected override void OnDestroyed() => Dispose();
}
