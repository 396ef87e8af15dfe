using System.Numerics;
using ZKMatch3Base;

namespace Match3Base;

/// <summary>How boosters look to be chosen: packets of seeds before a level, tools beside the board.</summary>
static class BoosterCards
{
    const float SeedWidth = 208, SeedHeight = 264, ToolWidth = 168, ToolHeight = 172;

    /// <summary>A packet to begin the level with.</summary>
    public static SceneObject Seeds(Match3StageBoosters booster)
    {
        Vector2 size = new(SeedWidth, SeedHeight), corner = new(SeedWidth - 16, SeedHeight - 16);
        var (plain, chosen) = (Face(CardLook.Plain, size), Face(CardLook.Green, size));
        var open = Kit.Box("Open", size.X, size.Y, plain,
            Kit.Picture("boosters/seeds-bombs", 192).Named("Icon").Hold(Anchor.Middle),
            Kit.Badge("0", 66).Named("Owned").Round(corner.X, corner.Y),
            Kit.Picture("icons/plus", 66).Named("More").Round(corner.X - 1, corner.Y - 1),
            Kit.Picture("icons/check", 84).Named("Tick").At(size.X - 60, -26).Shown(false));
        var locked = Kit.Box("Locked", size.X, size.Y, Face(CardLook.Pale, size),
            Kit.Picture("boosters/seeds-bombs", 158).Named("Sleeping").Hold(Anchor.Top, 0, -10),
            Kit.Picture("icons/lock", 92).Named("Padlock").Hold(Anchor.Top, 0, 146 - size.Y),
            Kit.Plate("level_title").Named("Level").Hold(Anchor.Bottom, 0, -4));
        locked.Below("Level").GetInChildren<LocalisedText>(inactive: true)!["0"] = booster.UnlockLevel;
        return Card(booster.Name, size, open, locked).With(c => new PreGameBoosterButton
        {
            Booster = booster, UnlockedButton = open, LockedButton = locked,
            LayoutIcon = open.Image("Icon"), LockedIcon = locked.Image("Sleeping"), CheckIcon = open.Below("Tick"), LayoutMoreIcon = open.Below("More"),
            AmountBadge = open.Below("Owned"), BoosterAmount = open.Text("Owned"), SpotlightMask = c.Below("Light"),
            AvailableStatus = plain.Get<Image>()!, AvailableStatusSpriteDeselected = plain.Get<Image>()!.Sprite, AvailableStatusSpriteSelected = chosen.Get<Image>()!.Sprite,
        });
    }

    /// <summary>A tool for a single cell, a row, a colour.</summary>
    public static SceneObject Tool(Match3DestroyTileBooster booster)
    {
        var size = new Vector2(ToolWidth, ToolHeight);
        var open = Kit.Box("Open", size.X, size.Y, Back(size),
            Face(CardLook.Green, new(size.X - 8, size.Y - 8)).Named("Chosen").Hold(Anchor.Middle),
            Kit.Picture("boosters/mallet", 120).Named("Icon").At(24, 22),
            Kit.Badge("0").Named("Owned").Round(148, 148),
            Kit.Picture("icons/plus", 62).Named("More").Round(149, 149));
        var locked = Kit.Box("Locked", size.X, size.Y, Back(size),
            Kit.Picture("boosters/mallet", 120).Named("Sleeping").At(24, 22),
            Kit.Picture("icons/lock", 76).Named("Padlock").At(108, 100));
        var back = open.Image("Back");
        return Card(booster.Name, size, open, locked).With(c => new InGameBoosterButton
        {
            Booster = booster, UnlockedButton = open, LockedButton = locked,
            LayoutIcon = open.Image("Icon"), LockedIcon = locked.Image("Sleeping"), CheckIcon = open.Below("Chosen").Shown(false), LayoutMoreIcon = open.Below("More"),
            AmountBadge = open.Below("Owned"), BoosterAmount = open.Text("Owned"), SpotlightMask = c.Below("Light"),
            AvailableStatus = back, AvailableStatusSpriteDeselected = back.Sprite, AvailableStatusSpriteSelected = back.Sprite,
        });
    }

    static SceneObject Back(Vector2 size)
    {
        var back = Kit.Panel(size.X, size.Y).Named("Back").At(0, 0);
        back.Get<Image>()!.Edges = .72f;
        return back;
    }

    static SceneObject Face(CardLook look, Vector2 size)
    {
        var face = Kit.Card(look, size.X, size.Y).Hold(Anchor.Middle);
        face.Get<Image>()!.TakesTouches = false;
        return face;
    }

    static SceneObject Card(string name, Vector2 size, params ReadOnlySpan<SceneObject> looks)
    {
        var card = Kit.Box(name, size.X, size.Y, Kit.Glow("#ffe070", size.X * 2.2f).Named("Light").Hold(Anchor.Middle).Shown(false)).With(looks);
        return card.With(_ => new Toggle { Colours = ControlColours.None }).With(_ => new DefaultSFXToggle()).With(_ => new BoosterPress());
    }
}
