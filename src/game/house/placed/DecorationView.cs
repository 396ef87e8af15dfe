namespace Lunvik.House;

/// <summary>A decoration as it shows in its place, on trial or for good.</summary>
public abstract class DecorationView(IDecorationAnimation? decorationAnimation, DecorationConfig decoration) : IDisposable
{
    const float TrialLight = .06f;

    public DecorationConfig Decoration => decoration;

    public virtual void Show() { }
    public virtual void Hide() { }
    public virtual void Dispose() { }
    public virtual void PlayPreviewAnimation() => decorationAnimation?.PreviewAnimation();
    public virtual void PlayPlaceAnimation() => decorationAnimation?.PlaceAnimation();
    public virtual void AddPreviewFeedback() { }
    public virtual void RemovePreviewFeedback() { }

    /// <summary>What is only on trial is a little brighter.</summary>
    protected static void Brighten(List<MeshRenderer> parts, bool isOnTrial) => parts.ForEach(p => p.Highlight = isOnTrial ? TrialLight : 0);
}
