using System.Collections;
using Lunvik.Catalogue;
using Lunvik.Core;
using Lunvik.House;

namespace Lunvik.QA;

/// <summary>Places a decoration on its card in the catalogues, by itself or with all of its kind.</summary>
public sealed class ThumbnailEditorController : Component
{
    sealed record ThumbnailEditorSubject(SceneObject model, DecorationConfig decorationConfig);

    ThumbnailEditorSubject? subject;
    Routine? arrival;

    public required SceneObject Decorations { get; init; }
    public required SceneObject Stage { get; init; }
    public required Slider Right { get; init; }
    public required Slider Up { get; init; }
    public required Slider Tilt { get; init; }
    public required Slider Turn { get; init; }
    public required Slider Roll { get; init; }
    public required Slider Size { get; init; }
    public required Toggle OnlyThis { get; init; }
    public required Button Save { get; init; }
    public required Button Forget { get; init; }

    Slider[] All => [Right, Up, Tilt, Turn, Roll, Size];

    protected override void OnStarted()
    {
        foreach (var decoration in BundleResources.LoadAllAssets<DecorationConfig>(LunvikConstants.DECORATIONS_BUNDLE))
            if (decoration.Category.CategoryType == CategoryType.NormalCategory) Offer(decoration);
        foreach (var slider in All) slider.Changed += _ => Place();
        OnlyThis.Changed += _ => Read();
        Save.Clicked += () =>
        {
            if (subject is not null) ThumbnailSerializerUtil.SerializeThumbnailConfig(Written, subject.decorationConfig, OnlyThis.IsOn);
        };
        Forget.Clicked += () =>
        {
            if (subject is not null) ThumbnailSerializerUtil.DeleteThumbnailConfig(subject.decorationConfig);
            Read();
        };
    }

    void Offer(DecorationConfig decoration)
    {
        var row = Plain.Button(decoration.Name, 262, 52);
        row.Get<Button>()!.Clicked += () =>
        {
            arrival?.Stop();
            arrival = Run(Show(decoration));
        };
        Decorations.Add(row);
    }

    IEnumerator Show(DecorationConfig decoration)
    {
        subject?.model.DestroyNow();
        subject = null;
        var loader = new DecorationThumbnailLoader();
        yield return loader.InstantiateThumbnailModel(Stage, decoration, new(DecorationCard.UnitsInMetre));
        if (loader.GetModel() is not { } model) yield break;
        subject = new(model, decoration);
        OnlyThis.IsOn = decoration.thumbnailConfig is not null;
        Read();
    }

    DecorationThumbnailConfig Written => new() { Position = new(Right.Value, Up.Value, 0), Rotation = new(Tilt.Value, Turn.Value, Roll.Value), Scale = Size.Value };

    void Read()
    {
        if (subject is null) return;
        var placed = ThumbnailSerializerUtil.GetThumbnailConfig(subject.decorationConfig, OnlyThis.IsOn);
        float[] numbers = [placed.Position.X, placed.Position.Y, placed.Rotation.X, placed.Rotation.Y, placed.Rotation.Z, placed.Scale];
        foreach (var (i, slider) in All.Index()) slider.Value = numbers[i];
    }

    void Place()
    {
        if (subject is null) return;
        subject.model.LocalScale = new(DecorationCard.UnitsInMetre);
        Written.Pose(subject.model);
    }

    [Template("QATools/House/Thumbnails")]
    static SceneObject Build()
    {
        const float Beside = 300, Width = QALook.Width - Beside, Larger = 1.45f;
        var card = DecorationCard.Build().Hold(Anchor.UpperLeft, Beside + (Width - DecorationCard.Width * Larger) / 2, -6);
        card.LocalScale = new(Larger);
        card.Below("Swatch").Active = false;
        var list = Plain.List(270, QALook.Height).At(0, 0);
        SceneObject right = Number("Right", -120, 120), up = Number("Up", -160, 120), tilt = Number("Tilt", -180, 180), turn = Number("Turn", -180, 180), roll = Number("Roll", -180, 180), size = Number("Size", .1f, 5);
        SceneObject only = QALook.Choice(Width), save = QALook.Key("Save", 250, Plain.Green), forget = QALook.Key("As its kind", 250);
        only.Get<ToggleElement>()!.text.Value = "Only this one, not all of its kind";
        var controls = Kit.Column(8, right, up, tilt, turn, roll, size, only, Kit.Row(14, save, forget)).At(Beside, 356);
        return Kit.Box("Thumbnails", QALook.Width, QALook.Height, list, card, controls).With(_ => new ThumbnailEditorController
        {
            Decorations = list.Below("Content"), Stage = card.Below("Stage"),
            Right = Of(right), Up = Of(up), Tilt = Of(tilt), Turn = Of(turn), Roll = Of(roll), Size = Of(size),
            OnlyThis = only.Get<Toggle>()!, Save = save.Get<Button>()!, Forget = forget.Get<Button>()!,
        });

        static Slider Of(SceneObject number) => number.GetInChildren<Slider>(inactive: true)!;

        static SceneObject Number(string what, float min, float max)
        {
            SceneObject slider = Plain.Slider(min, max, 0, 280, 54, whole: false).Hold(Anchor.Left, 100), field = Plain.Field("", 126, 54).Hold(Anchor.Right);
            return Kit.Box(what, Width, 54, Plain.Words(what, 30, weight: Weight.Display).Hold(Anchor.Left), slider, field)
                .With(_ => new SliderWithTextInputController { slider = slider.Get<Slider>()!, input = field.Get<TextField>()! });
        }
    }
}
