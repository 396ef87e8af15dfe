namespace Match3Base;

/// <summary>What an offer to a player without moves gives: so many moves, and the boosters that come with them.</summary>
public sealed class OutOfMovesBonusHolder : Component
{
    public const float Height = 132;

    public required Text moreMovesText { get; init; }

    /// <summary>Who cheers the player on makes room for boosters.</summary>
    public required SceneObject Hazel { get; init; }

    /// <summary>Shown when boosters come with the moves.</summary>
    public required SceneObject moreIconObject { get; init; }
    public required Template bonusPrefab { get; init; }

    public void Init(OutOfMovesBonusItem offer)
    {
        moreMovesText.Value = "+{0}".FormatInvariant(offer.MoreMovesToGive);
        moreIconObject.Active = offer.BoostersToGive is { Count: > 0 };
        Hazel.Active = !moreIconObject.Active;
        foreach (var booster in offer.BoostersToGive ?? [])
            if (ZKApp.InstanceManager.InstantiateAs<SpriteWithHolder>(bonusPrefab, Object) is { } shown) shown.SpriteImage.Sprite = booster.Icon;
    }

    public static SceneObject Line() => Kit.Row(24,
            Kit.Hero("hazel", "brave", Height),
            Kit.Number("+5", 112, edgeWidth: .13f).Named("Moves"),
            Kit.Label("out_of_moves_moves", 52),
            Kit.Label("+", 66).Named("More"))
        .With(l => new OutOfMovesBonusHolder { moreMovesText = l.Text("Moves"), Hazel = l.Below("Hero"), moreIconObject = l.Below("More"), bonusPrefab = Template.At("Match3/OfferBooster")! });
}
