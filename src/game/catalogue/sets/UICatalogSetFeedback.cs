using Lunvik.HUD;

namespace Lunvik.General.Collection;

/// <summary>A note that slides in after a purchase. It shows the progress of each set to which the new thing belongs, one after the other.</summary>
public sealed class UICatalogSetFeedback : HUDElement
{
    // Aside, the note can't be seen beside a notch either.
    const float ToasterDuration = .3f, ToasterDelay = .5f, ProgressFillDuration = .6f, FeedbackShowTime = 2, Aside = 680;

    readonly record struct FeedbackContext(DecorationSetConfig Set, float CurrentProgress);

    readonly Queue<FeedbackContext> waiting = new();
    Sequence? currentSequence;

    public required SceneObject ToasterParent { get; init; }
    public required LocalisedText Title { get; init; }
    public required ProgressBar Progress { get; init; }

    protected override void OnCreated()
    {
        base.OnCreated();
        OnShowRequest += Resume;
        OnHideRequest += () => currentSequence?.Pause();
        UICollectionDecorationCatalog.OnDecorationBuyClick += Remember;
    }

    protected override void OnDestroyed()
    {
        UICollectionDecorationCatalog.OnDecorationBuyClick -= Remember;
        base.OnDestroyed();
    }

    void Remember(UIDecoration bought)
    {
        if (GameServices.GetService<ICollectionCatalogModel>() is not { } model) return;
        foreach (var set in model.GetDecorationSetByDecoration(bought.DecorationSlotPair.DecorationConfig) ?? [])
            foreach (var room in model.GetRoomBySet(set) ?? [])
                if (model.GetSetProgress(set, room).NormalizedProgress is > 0 and var progress) waiting.Enqueue(new(set, progress));
    }

    void Resume()
    {
        if (currentSequence is null) ShowNext();
        else currentSequence.Play();
    }

    void ShowNext()
    {
        if (!waiting.TryDequeue(out var next)) return;
        Title.Term = next.Set.DisplayNameLocaleKey;
        Progress.Part = 0;
        currentSequence = CreateSequence(next.CurrentProgress);
        currentSequence.Play();
    }

    Sequence CreateSequence(float currentProgress) => Sequence.Of().Append(ToasterDelay)
        .Append(ToasterParent.Rect.SlideXTo(0, ToasterDuration).Ease(Ease.OutBack))
        .Append(Tween.To(() => Progress.Part, v => Progress.Part = v, currentProgress, ProgressFillDuration, Progress))
        .Append(FeedbackShowTime)
        .Append(ToasterParent.Rect.SlideXTo(Aside, ToasterDuration).Ease(Ease.InQuad))
        .Append(() =>
        {
            currentSequence = null;
            ShowNext();
        });

    [Template("HUD/SetNote")]
    static SceneObject Build()
    {
        const float Width = 450, Height = 152;
        var note = Kit.Card(CardLook.Plain, Width, Height,
            Kit.Label("", 40).Fitting(300).Named("Title").Hold(Anchor.UpperLeft, 26, -18),
            Kit.Progress(300, 44, 0).At(26, 84),
            Kit.Gift("blue", 98).Hold(Anchor.Right, -16, 4)).Hold(Anchor.Right, Aside);
        note.Get<Image>()!.TakesTouches = false;
        return Kit.Box("SetNote", Width, Height, note).Hold(Anchor.UpperRight).With(n => new UICatalogSetFeedback
        {
            ToasterParent = note, Title = n.LocalisedText("Title"), Progress = n.Below("Progress").Get<ProgressBar>()!,
            // The element stays in place; only the note on it moves.
            ShownPosition = new(-30, -140, 0), HiddenPosition = new(-30, -140, 0),
        });
    }
}
