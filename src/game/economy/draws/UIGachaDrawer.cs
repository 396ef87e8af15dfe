using System.Numerics;

namespace Lunvik.Economy;

/// <summary>The wheel. It stops where its prize lies, which was drawn before.</summary>
public sealed class UIGachaDrawer : Component
{
    const float FullCircle = 360, LeanDegrees = 12, LeanSeconds = .2f, Duration = 3.8f, PinDegrees = 18, PinSeconds = .12f, LampsRest = .4f, LampsSpin = .12f;
    const int Turns = 4, Fields = 8;
    const float Size = 844;

    /// <summary>A shade over all fields but the uppermost.</summary>
    static readonly Sprite others = Sprite.Draw("fields that didn't win", """
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 844 844"><path d="M422 422L562.1 83.9A366 366 0 1 1 281.9 83.9Z" fill="#3a1a7a" opacity=".5"/></svg>
        """);

    static readonly Sprite[] lamps = [Sprite.At("wheel/rim"), Sprite.At("wheel/rim-blinking")];

    List<GachaEntry> gachaEntries = [];
    int gachaDrawedItemIndex = -1;
    float wheelAngleAcc, wheelOldAngle;
    bool isTurning;

    public required SceneObject GachaWheel { get; init; }
    public required List<GachaSegmentSlot> GachaSegmentSlots { get; init; }
    public required SceneObject Pin { get; init; }
    public required Image Rim { get; init; }

    /// <summary>Lies over the prize that was won, and over the shade on all others.</summary>
    public required GachaSegmentSlot RewardHighlight { get; init; }
    public required SceneObject Shade { get; init; }

    public event Action? OnGachaStart;
    public event Action<GachaReward>? OnGachaComplete;

    float segmentAngle => FullCircle / GachaSegmentSlots.Count;

    public void Init(List<GachaEntry> gachaEntries, GachaEntry gachaDrawedEntry)
    {
        (this.gachaEntries, gachaDrawedItemIndex) = (gachaEntries, -1);
        if (gachaEntries.Count != GachaSegmentSlots.Count)
        {
            this.LogError("[UIGachaDrawer:Init()] -> Gacha item quantity must equal number of segments.");
            return;
        }
        gachaDrawedItemIndex = gachaEntries.IndexOf(gachaDrawedEntry);
        if (gachaDrawedItemIndex < 0) this.LogError("[UIGachaDrawer:Init()] -> The selected item must exist in the gacha possible items list.");
        else UpdateGachaVisual(gachaEntries);
    }

    public void UpdateGachaVisual(List<GachaEntry> entries)
    {
        RewardHighlight.Holder.Active = Shade.Active = false;
        for (int i = 0; i < Math.Min(entries.Count, GachaSegmentSlots.Count); i++)
            if (entries[i].Rewards is [var prize, ..]) GachaSegmentSlots[i].Show(prize);
    }

    /// <summary>The wheel leans back, and then goes round.</summary>
    public void Roll(float delay)
    {
        if (gachaDrawedItemIndex < 0) return;
        float way = segmentAngle * gachaDrawedItemIndex + Turns * FullCircle;
        Sequence.Of().Append(delay)
            .Append(Begin)
            .Append(Tween.Value(0, -LeanDegrees, LeanSeconds, Turn).Ease(Ease.InOutQuad))
            .Append(Tween.Value(-LeanDegrees, way, Duration, Turn).Ease(Ease.OutCubic))
            .Append(Complete)
            .For(Object).Unscaled().Play();
    }

    void Begin()
    {
        OnGachaStart?.Invoke();
        (isTurning, wheelAngleAcc, wheelOldAngle) = (true, segmentAngle / 2, 0);
    }

    void Turn(float angle)
    {
        GachaWheel.LocalAngles = new(0, 0, angle);
        wheelAngleAcc += MathF.Abs(angle - wheelOldAngle);
        wheelOldAngle = angle;
        if (wheelAngleAcc < segmentAngle) return;
        wheelAngleAcc = 0;
        ZKApp.Audio.PlaySound("sfx_results_get_sc");
        Tween.KillOf(Pin);
        Pin.TurnTo(default, PinSeconds).From(new Vector3(0, 0, -PinDegrees)).Unscaled().Play();
    }

    void Complete()
    {
        isTurning = false;
        var (won, prize) = (GachaSegmentSlots[gachaDrawedItemIndex], gachaEntries[gachaDrawedItemIndex].Rewards[0]);
        won.Holder.Active = false;
        RewardHighlight.Show(prize);
        Shade.Active = RewardHighlight.Holder.Active = true;
        Shade.Get<CanvasGroup>()!.FadeTo(1, .2f).From(0).Unscaled().Play();
        RewardHighlight.Holder.ScaleTo(1, .35f).From(.7f).Ease(Ease.OutBack).Unscaled().Play();
        OnGachaComplete?.Invoke(prize);
    }

    /// <summary>Its lamps take turns.</summary>
    protected override void OnUpdate() => Rim.Sprite = lamps[(int)(Time.UnscaledTotal / (isTurning ? LampsSpin : LampsRest)) % 2];

    public static SceneObject Build()
    {
        var disc = Kit.Picture("wheel/disc", Size).Hold(Anchor.Middle);
        List<GachaSegmentSlot> slots = [];
        for (int i = 0; i < Fields; i++)
        {
            var slot = GachaSegmentSlot.Build(124, 272, 54, new(0, 186));
            slot.Holder.LocalAngles = new(0, 0, -FullCircle / Fields * i);
            disc.Add(slot.Holder);
            slots.Add(slot);
        }
        var won = GachaSegmentSlot.Build(172, 258, 76, new(46, 206));
        var glow = Kit.Glow("#fff6c0", 380).Hold(Anchor.Middle, 0, 240);
        glow.Get<Image>()!.Colour = Colour.White.WithAlpha(.4f);
        var shade = new SceneObject("Shade") { new Rect { Size = new(Size) }, new CanvasGroup(), new Image { Sprite = others, TakesTouches = false }, glow }.Hold(Anchor.Middle);
        SceneObject rim = Kit.Picture("wheel/rim", Size).Hold(Anchor.Middle), pin = Kit.Picture("wheel/pointer", 132).Hold(Anchor.Middle, 0, Size / 2 - 5);
        pin.Rect.Pivot = new(.5f, .625f);
        return Kit.Box("Wheel", Size, Size, disc, shade, won.Holder, rim, Kit.Picture("logo/crest", 184).Hold(Anchor.Middle), Kit.Picture("pieces/pear", 116).Hold(Anchor.Middle, 0, 8), pin)
            .With(_ => new UIGachaDrawer { GachaWheel = disc, GachaSegmentSlots = slots, Pin = pin, Rim = rim.Get<Image>()!, RewardHighlight = won, Shade = shade });
    }
}

/// <summary>Where a prize stands.</summary>
public sealed record GachaSegmentSlot(SceneObject Holder, Image Icon, Text Amount)
{
    public void Show(GachaReward prize)
    {
        if (prize.Config is not { } config) return;
        if (config.Icons is []) ZKDebug.LogError($"[UIGachaDrawer:UpdateGachaVisual()] -> Amount of icons available to reward {prize.Type} is zero.");
        else Icon.Sprite = (Array.Find(config.Icons, i => i.Amount == prize.Amount) ?? config.Icons[0]).Icon;
        Amount.Value = (prize.Type == GachaRewardType.MoreMoves ? "+" : "") + prize.Amount;
        Holder.Active = true;
    }

    /// <summary>The slot turns round the middle of the wheel, so far above it.</summary>
    public static GachaSegmentSlot Build(float size, float high, float letters, Vector2 amountAt)
    {
        SceneObject icon = Kit.Picture("icons/coin", size, size).Hold(Anchor.Middle, 0, high), amount = Kit.Number("", letters).Hold(Anchor.Middle, amountAt.X, amountAt.Y);
        return new(Kit.Box("Prize", 0, 0, icon, amount).Hold(Anchor.Middle), icon.Get<Image>()!, amount.Get<Text>()!);
    }
}
