using ZKQuorl;

namespace Lunvik.House;

/// <summary>A floor or a wallpaper, shown by its room.</summary>
public sealed class TextureDecorationView(RoomView room, DecorationConfig decoration, IDecorationAnimation? animation) : DecorationView(animation, decoration)
{
    readonly DecorationPreview decorationPreview = new(decoration.Category.CategoryType);

    public override void Show() => room.Paint(Decoration);

    public override void AddPreviewFeedback()
    {
        ZKApp.Audio.PlaySound("sfx_customization_catalogue_preview");
        decorationPreview.TurnOnPreview(room);
    }

    public override void RemovePreviewFeedback() => decorationPreview.TurnOffPreview(room);
}
