using System.Numerics;

namespace Lunvik.Catalogue;

/// <summary>The panel along the lower edge of the house: cards side by side, and what to do with the chosen one.</summary>
public sealed class Shelf : Component
{
    public const float Height = 344;
    const float Widest = 1880, Narrowest = 1350, Apart = 12, Card = DecorationCard.Width + Apart, Arrow = 80, StepSeconds = .3f;

    float width;

    public required ScrollView Cards { get; init; }
    public required Button Back { get; init; }
    public required Button Forward { get; init; }
    public required Button Confirm { get; init; }
    public required Button Cancel { get; init; }
    public required SceneObject Ribbon { get; init; }

    /// <summary>The chosen card comes to the middle, with as many on its left as on its right.</summary>
    public bool IsCentred { get; init; }

    /// <summary>How much wider than their window the cards are.</summary>
    float Hidden => Cards.Content.Width - Cards.Viewport.Width;

    protected override void OnCreated()
    {
        Back.Clicked += () => Step(-1);
        Forward.Clicked += () => Step(1);
    }

    protected override void OnEnabled() => OnLateUpdate();

    protected override void OnLateUpdate()
    {
        if (width != Object.Rect.Width) Arrange();
        var margins = Cards.Content.Object.Get<Row>()!.Margins;
        float outside = Hidden > 0 ? Cards.HorizontalPosition * Hidden : 0;
        // Each arrow is there as long as it leads to more cards.
        Back.Object.Active = outside > margins.Left + 1;
        Forward.Object.Active = Hidden - outside > margins.Right + 1;
    }

    /// <summary>In a narrow window the buttons hover over the shelf, and the cards have it for themselves.</summary>
    void Arrange()
    {
        width = Object.Rect.Width;
        bool isNarrow = width < Narrowest;
        float left = 122, right = isNarrow ? 122 : 456, room = width - left - right - 2;
        // As many whole cards as fit, with the arrows beside them.
        int cards = (int)((room + 1) / Card);
        if (IsCentred && cards % 2 == 0) cards--;
        float spare = (room - cards * Card) / 2;
        (left, right) = (left + spare, right + spare);
        Cards.Object.Rect.Fill(left, 44, right, 32);
        Back.Object.Hold(Anchor.Left, left - Arrow, -12);
        Forward.Object.Hold(Anchor.Right, Arrow - right, -12);
        Ribbon.Hold(Anchor.Top, isNarrow ? 0 : -164, 54);
        Put(Confirm, isNarrow ? new(-156, 130) : new(-190, -128));
        Put(Cancel, isNarrow ? new(156, 130) : new(-190, -246));

        // The buttons grow out of their middle.
        void Put(Button button, Vector2 middle)
        {
            var place = button.Object.Rect;
            place.Anchor = isNarrow ? Anchor.Top : Anchor.UpperRight;
            place.Pivot = Anchor.Middle;
            place.AnchoredPosition = middle;
            place.IsFree = true;
        }
    }

    void Step(int cards)
    {
        float to = Math.Clamp(Cards.HorizontalPosition + cards * Card / Hidden, 0, 1);
        Tween.KillOf(Cards);
        Cards.ScrollTo(new(to, 0), StepSeconds).Unscaled().Play();
    }

    /// <summary>What is on it is found by name: Title, Cards, Confirm, Cancel.</summary>
    public static SceneObject Build(string confirm, bool isCentred = false)
    {
        var cards = Kit.Strip(0, 0, Apart).Named("Cards");
        cards.Below("Content").Get<Row>()!.Margins = new(6, 24, 8, 8);
        var ribbon = Kit.Ribbon("", 570, 108, 50);
        var panel = Kit.Panel(Widest, Height,
            cards,
            Kit.IconButton("icons/arrow", size: Arrow, part: .62f, mirrored: true).Named("Back"),
            Kit.IconButton("icons/arrow", size: Arrow, part: .62f).Named("Forward"),
            Kit.Button(confirm, Look.Green, 288, 120, letters: 54).Named("Confirm"),
            Kit.Button("catalogue_cancel", Look.Red, 288, 108, letters: 46).Named("Cancel"),
            ribbon);
        panel.Get<Image>()!.Edges = .9f;
        // Both buttons grow and shrink in their own colours.
        foreach (string button in (string[])["Confirm", "Cancel"]) panel.Button(button).Colours = ControlColours.Usual with { Off = default };
        return panel.Named("Shelf").Hold(Anchor.Bottom).With(_ => new LowerPanel { Widest = Widest }).With(s => new Shelf
        {
            Cards = cards.Get<ScrollView>()!, Back = s.Button("Back"), Forward = s.Button("Forward"),
            Confirm = s.Button("Confirm"), Cancel = s.Button("Cancel"), Ribbon = ribbon, IsCentred = isCentred,
        });
    }
}
