/*
 * Has the room paint its own surfaces instead of creating objects; the trial light goes to
 * whichever renderers the room gives for this category at each call.
 */
namespace Lunvik.House;

/// <summary>A floor or a wallpaper, shown by its room.</summary>
public sealed class TextureDecorationView(RoomView room, DecorationConfig decoration, IDecorationAnimation? animation) : DecorationView(animation, decoration)
{
    List<MeshRenderer> Surfaces => room.Surfaces(Decoration.Category.CategoryType);

    public override void Show() => room.Paint(Decoration);

    public override void AddPreviewFeedback()
    {
        ZKApp.Audio.PlaySound("sfx_customization_catalogue_preview");
        Brighten(Surfaces, true);
    }

    public override void RemovePreviewFeedback() => Brighten(Surfaces, false);
}
