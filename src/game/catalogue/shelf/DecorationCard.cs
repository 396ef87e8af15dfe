using System.Collections;
using System.Numerics;
using Lunvik.Economy;
using Lunvik.House;
using Lunvik.PoolSystem;

namespace Lunvik.Catalogue;

/// <summary>A card with a decoration on it. The thing itself swings and grows under the finger.</summary>
public sealed class DecorationCard : Component, IPointerEnter, IPointerExit, IPoolable
{
    public const float Width = 248, Height = 230, UnitsInMetre = 45;
    const float Larger = 1.12f, Swing = 35, SwingsPerSecond = .25f, GrowSeconds = .2f, BackSeconds = .45f;

    DecorationThumbnailLoader thumbnail = new();
    float rest, touchedFor;
    bool isTouched;

    public required Showcase Stage { get; init; }
    public required Image Icon { get; init; }
    public required SceneObject Swatch { get; init; }
    public required SceneObject Shadow { get; init; }
    public required SceneObject Info { get; init; }
    public required SceneObject GreenCard { get; init; }
    public required SceneObject Tick { get; init; }

    public bool IsChosen { get => Tick.Active; set => GreenCard.Active = Tick.Active = value; }

    public void Show(DecorationConfig decoration)
    {
        bool isModel = decoration.Prefab is not null || decoration.PrefabName is not "";
        Swatch.Active = !isModel;
        Shadow.Active = false;
        if (isModel) Run(ShowModel(decoration));
        else if (decoration.Texture is not null) ShowPattern(decoration.Texture);
        else Run(Load(decoration, decoration.TextureName, ShowPattern));
    }

    /// <summary>Shows the decoration's drawing, if it has one, or else the thing itself.</summary>
    public void ShowIcon(DecorationConfig decoration)
    {
        if (decoration.IconName is "") Show(decoration);
        else
        {
            Swatch.Active = Shadow.Active = false;
            Run(Load(decoration, decoration.IconName, ShowDrawing));
        }
    }

    /// <summary>Empties the card for the next decoration.</summary>
    void IPoolable.OnRecycle()
    {
        thumbnail.GetModel()?.DestroyNow();
        thumbnail = new();
        foreach (var words in Info.Children.ToArray()) words.DestroyNow();
        IsChosen = isTouched = Icon.Enabled = false;
        Stage.Colour = Colour.White;
        Stage.Object.LocalScale = Swatch.LocalScale = Vector3.One;
    }

    static IEnumerator Load(DecorationConfig decoration, string name, Action<Sprite?> show)
    {
        var load = BundleResources.LoadAssetAsync<Sprite>(decoration.AssetBundle, name);
        yield return load;
        show(load.Asset);
    }

    IEnumerator ShowModel(DecorationConfig decoration)
    {
        yield return thumbnail.InstantiateThumbnailModel(Stage.Object, decoration, new(UnitsInMetre));
        if (thumbnail.GetModel() is not { } model) yield break;
        rest = model.LocalAngles.Y;
        yield return Wait.Until(() => Stage.IsReady);
        Shadow.Active = true;
    }

    void ShowDrawing(Sprite? drawing)
    {
        Icon.Sprite = drawing;
        Icon.Enabled = drawing is not null;
    }

    void ShowPattern(Sprite? pattern) => Swatch.Image("Pattern").Sprite = pattern;

    public void OnPointerEnter(Pointer pointer) => Touch(true);
    public void OnPointerExit(Pointer pointer) => Touch(false);

    void Touch(bool touched)
    {
        isTouched = touched;
        touchedFor = 0;
        var thing = Swatch.Active ? Swatch : Stage.Object;
        Tween.KillOf(thing);
        thing.ScaleTo(touched ? Larger : 1, GrowSeconds).Ease(Ease.OutBack).Unscaled().Play();
        if (!touched) thumbnail.GetModel()?.TurnTo(new(0, rest, 0), BackSeconds).Unscaled().Play();
    }

    protected override void OnUpdate()
    {
        if (!isTouched || thumbnail.GetModel() is not { } model) return;
        Tween.KillOf(model);
        touchedFor += Time.UnscaledDelta;
        // The thing swings to and fro, as clocks and pictures have no back to show.
        model.LocalAngles = model.LocalAngles with { Y = rest - Swing * MathF.Sin(touchedFor * SwingsPerSecond * MathF.Tau) };
    }

    /// <summary>Writes a line for each price, and "free" when nothing is to be paid.</summary>
    public void ShowPrices(IEnumerable<DecorationPrice> prices)
    {
        var lines = prices.Where(static p => p.Value > 0).Select(static p => Price(p)).ToArray();
        Info.Add(lines is [] ? Kit.Title("catalogue_free", 42, edgeWidth: .17f) : Kit.Row(14, lines));
    }

    public void ShowStatus(string term, bool isTicked = false)
    {
        var words = Kit.Title(term, 38, edgeWidth: .17f);
        Info.Add(isTicked ? Kit.Row(6, Kit.Picture("icons/check", 46), words) : words);
    }

    static SceneObject Price(DecorationPrice price)
    {
        var icon = new Image { Sprite = CurrencyIconConfig.Instance?.GetIcon(price.CurrencyType.CurrencyType), KeepsShape = true, TakesTouches = false };
        return Kit.Row(8, new SceneObject("Currency") { new Rect { Size = new(46, 46) }, icon }, Kit.Number("{0:0}".FormatInvariant(price.Value), 42));
    }

    /// <summary>A white, gold or pale card, which is green with a tick while it's chosen.</summary>
    public static SceneObject Build(CardLook look = CardLook.Plain)
    {
        var shadow = Kit.Picture("ui/shadow", 200).Named("Shadow").Hold(Anchor.Top, 0, -112);
        var stage = new SceneObject("Stage") { new Rect { Size = new(Width, 180) }, new Showcase() }.Round(Width / 2, 92);
        var pattern = new SceneObject("Pattern") { Rect.Filling(), new Image { TakesTouches = false } };
        var icon = new SceneObject("Icon") { Rect.At(Anchor.Top, 0, -14, Width - 40, 156), new Image { KeepsShape = true, TakesTouches = false, Enabled = false } };
        // Pale patterns need an edge.
        var rim = new SceneObject("Rim") { Rect.Filling(-4), new Image("ui/swatch") { Colour = "#c9b8ec", TakesTouches = false } };
        var swatch = new SceneObject("Swatch") { Rect.At(Anchor.Top, 0, -22, 196, 146), rim, new SceneObject("Window") { Rect.Filling(), new Mask { Shape = Sprite.At("ui/swatch") }, pattern } };
        var info = new SceneObject("Info") { Rect.At(Anchor.Bottom, 0, 4, Width - 24, 60), new Snug() };
        SceneObject green = Kit.Card(CardLook.Green, Width, Height).Hold(Anchor.Middle).Shown(false), tick = Kit.Picture("icons/check", 76).At(Width - 66, -22).Shown(false);
        green.Get<Image>()!.TakesTouches = false;
        return Kit.Card(look, Width, Height, green, shadow, stage, icon, swatch, info, tick).Named("Decoration")
            .With(_ => new Button { Colours = ControlColours.None }).With(_ => new PressMotion())
            .With(_ => new DecorationCard { Stage = stage.Get<Showcase>()!, Icon = icon.Get<Image>()!, Swatch = swatch, Shadow = shadow, Info = info, GreenCard = green, Tick = tick });
    }
}
