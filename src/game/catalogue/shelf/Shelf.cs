using ZKQuorl;

namespace Lunvik.Catalogue;

/// <summary>The panel along the lower edge of the house: cards side by side, and what to do with the chosen one.</summary>
public sealed class Shelf : Component
{
    public const float Height = 344;
    const float Widest = 1880, Below = 14, Apart = 12, StepSeconds = .3f;

    public required ScrollView Cards { get; init; }
    public required Button Back { get; init; }
    public required Button Forward { get; init; }

    protected override void OnCreated()
    {
        Back.Clicked += () => Step(-1);
        Forward.Clicked += () => Step(1);
    }

    /// <summary>Each arrow is there as long as it leads to more cards.</summary>
    protected override void OnLateUpdate() => (Back.Object.Active, Forward.Object.Active) =
        (Hidden > 0 && Cards.HorizontalPosition > .01f, Hidden > 0 && Cards.HorizontalPosition < .99f);

    float Hidden => Cards.Content.Width - Cards.Viewport.Width;

    void Step(int cards)
    {
        float to = Math.Clamp(Cards.HorizontalPosition + cards * (DecorationCard.Width + Apart) / Hidden, 0, 1);
        Tween.KillOf(Cards);
        Cards.ScrollTo(new(to, 0), StepSeconds).Unscaled().Play();
    }

    /// <summary>What is on it is found by name: Title, Cards, Confirm, Cancel.</summary>
    public static SceneObject Build(string title, string confirm)
    {
        var cards = Kit.Strip(0, 0, Apart).Named("Cards");
        LowerPanel.Fill(cards.Rect, 122, 44, 448, 32);
        cards.Below("Content").Get<Row>()!.Margins = new(10, 24, 10, 8);
        var panel = Kit.Panel(Widest, Height,
            cards,
            Kit.IconButton("icons/arrow", size: 80, part: .62f, mirrored: true).Named("Back").Hold(Anchor.Left, 42, -12),
            Kit.IconButton("icons/arrow", size: 80, part: .62f).Named("Forward").Hold(Anchor.Right, -360, -12),
            Kit.Button(confirm, Look.Green, 288, 120, letters: 54).Named("Confirm").Hold(Anchor.UpperRight, -46, -68),
            Kit.Button("catalogue_cancel", Look.Red, 288, 108, letters: 46).Named("Cancel").Hold(Anchor.UpperRight, -46, -192),
            Kit.Ribbon(title, 570, 108, 50).Hold(Anchor.Top, -164, 54));
        panel.Get<Image>()!.Edges = .9f;
        return panel.Named("Shelf").Hold(Anchor.Bottom, 0, Below).With(_ => new LowerPanel { Widest = Widest })
            .With(s => new Shelf { Cards = cards.Get<ScrollView>()!, Back = s.Button("Back"), Forward = s.Button("Forward") });
    }
}
