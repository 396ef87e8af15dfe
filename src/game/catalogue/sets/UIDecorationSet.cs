using System.Collections;
using Lunvik.Economy;
using Lunvik.House;
using Lunvik.PoolSystem;

namespace Lunvik.General.Collection;

/// <summary>A set of decorations: a few of its things, how many of them the player has, and what all of them bring.</summary>
public sealed class UIDecorationSet : Component, IListingItem<DecorationSetConfig>, IPoolable
{
    public const float Width = 384;

    readonly ICollectionCatalogModel collectionCatalogModel = GameServices.GetService<ICollectionCatalogModel>()!;

    public event Action<UIDecorationSet>? OnClick;

    public DecorationSetConfig DecorationSetConfig { get; private set; } = null!;

    /// <summary>The room under whose tab the set is shown. Only this room's places count.</summary>
    public RoomConfig? RoomConfig { get; private set; }

    public required LocalisedText Title { get; init; }
    public required Image Image { get; init; }
    public required Image Mark { get; init; }
    public required Portrait[] Things { get; init; }
    public required Button Button { get; init; }
    public required SceneObject RewardProgressGroup { get; init; }
    public required ProgressBar RewardProgress { get; init; }
    public required Text Amount { get; init; }
    public required Button ClaimRewardButton { get; init; }
    public required SceneObject Gift { get; init; }

    /// <summary>The looks of a complete set: while its reward waits, and after that was claimed.</summary>
    public required SceneObject Ready { get; init; }
    public required SceneObject Collected { get; init; }

    protected override void OnCreated()
    {
        Button.Clicked += () => OnClick?.Invoke(this);
        ClaimRewardButton.Clicked += Claim;
    }

    void IPoolable.OnRecycle()
    {
        OnClick = null;
        Image.Enabled = false;
        foreach (var thing in Things) thing.Of = null;
    }

    public void Init(DecorationSetConfig data)
    {
        DecorationSetConfig = data;
        Object.Name = data.Name;
        Title.Term = data.DisplayNameLocaleKey;
        Mark.Sprite = data.Mark;
        if (data.Icon.AssetName is not "") Run(LoadIcon());
        else ShowThings();
    }

    IEnumerator LoadIcon()
    {
        var load = BundleResources.LoadAssetAsync<Sprite>(DecorationSetConfig.Icon.AssetBundleName, DecorationSetConfig.Icon.AssetName);
        yield return load;
        Image.Sprite = load.Asset;
        Image.Enabled = load.Asset is not null;
    }

    /// <summary>Shows the three largest things, which tell most about a set.</summary>
    void ShowThings()
    {
        var largest = (collectionCatalogModel.GetDecorationBySet(DecorationSetConfig, null) ?? [])
            .Where(static d => d.Prefab is not null && d.Category.Name is not "Rug").OrderByDescending(static d => d.Size.Width * d.Size.Length).ToArray();
        foreach (var (i, thing) in Things.Index()) thing.Of = largest.ElementAtOrDefault(i)?.Prefab;
    }

    public void UpdateRewards(RoomConfig? room)
    {
        RoomConfig = room;
        var progress = collectionCatalogModel.GetSetProgress(DecorationSetConfig, room);
        bool isComplete = progress.NormalizedProgress >= 1, isClaimed = collectionCatalogModel.GetDecorationSetRewardWasClaimed(DecorationSetConfig);
        bool hasReward = !isClaimed && DecorationSetRewardConfig.Instance?.PoolOf(DecorationSetConfig) is [_, ..];
        Gift.Active = hasReward;
        // The gift makes room for the word on the button.
        Gift.Round(328, hasReward && isComplete ? 226 : 284);
        Ready.Active = ClaimRewardButton.Object.Active = hasReward && isComplete;
        RewardProgressGroup.Active = hasReward && !isComplete;
        Collected.Active = isComplete && !hasReward;
        // Without a place for any of its things the part is no number.
        RewardProgress.Part = progress.TotalAmount > 0 ? progress.NormalizedProgress : 0;
        Amount.Value = "{0}/{1}".FormatInvariant(progress.OwnedAmount, progress.TotalAmount);
    }

    /// <summary>The screen of rewards only shows what was given before.</summary>
    void Claim()
    {
        // This may be a second tap, or one on another set.
        if (!ZKMachina.Instance.IsIdle) return;
        var rewards = collectionCatalogModel.GiveDecorationSetRewards(DecorationSetConfig);
        if (rewards is not []) ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.Reward, new RewardScreenParams { RewardsBundle = new() { Rewards = rewards } });
        UpdateRewards(RoomConfig);
    }

    [Template("Catalogue/Set")]
    static SceneObject Plain() => Build(CardLook.Plain);

    [Template("Catalogue/PremiumSet")]
    static SceneObject Premium() => Build(CardLook.Gold);

    static SceneObject Build(CardLook look)
    {
        const float Height = 354;
        SceneObject Thing(float x, float y, float size) => new SceneObject("Thing") { new Rect { Size = new(size, size * .8f) }, new Portrait() }.Round(x, y);
        SceneObject[] things = [Thing(160, 158, 216), Thing(292, 140, 140), Thing(62, 196, 84)];
        var ready = Kit.Card(CardLook.Green, Width, Height).Named("Ready").Hold(Anchor.Middle);
        ready.Get<Image>()!.TakesTouches = false;
        var icon = new SceneObject("Icon") { Rect.At(Anchor.Top, 0, -56, 360, 206), new Image { KeepsShape = true, TakesTouches = false, Enabled = false } };
        return Kit.Card(look, Width, Height, ready,
                Kit.Picture("ui/shadow", 280).At(52, 190), icon, things[1], things[0], things[2],
                Kit.Picture("icons/crown", 72).Named("Mark").Round(52, 92).Turned(12),
                Kit.Label("", 44).Fitting(330).Named("Title").Hold(Anchor.Top, 0, -8),
                Kit.Progress(246, 48, 0, " ").Named("Progress").At(34, 278),
                Kit.Picture("icons/check", 88).Named("Collected").Hold(Anchor.Bottom, 0, 10),
                Kit.Button("catalogue_collect", width: 260, height: 88, letters: 46).Named("Collect").At(62, 256),
                Kit.Gift("blue", 84).Round(328, 284))
            .With(_ => new Button { Colours = ControlColours.None }).With(_ => new PressMotion()).With(_ => new DefaultSFXButton())
            .With(c => new UIDecorationSet
            {
                Title = c.LocalisedText("Title"), Image = c.Image("Icon"), Mark = c.Image("Mark"), Things = Array.ConvertAll(things, static t => t.Get<Portrait>()!), Button = c.Get<Button>()!,
                RewardProgressGroup = c.Below("Progress"), RewardProgress = c.Below("Progress").Get<ProgressBar>()!, Amount = c.Text("Amount"),
                ClaimRewardButton = c.Button("Collect"), Gift = c.Below("Gift"), Ready = ready, Collected = c.Below("Collected"),
            });
    }
}

/// <summary>Premium sets have cells of their own.</summary>
public sealed class SetListing(SceneObject parent) : SceneObjectListing<UIDecorationSet, DecorationSetConfig>(parent, Template.At("Catalogue/Set")!)
{
    static readonly Template PremiumSetPrefab = Template.At("Catalogue/PremiumSet")!;

    protected override Template TemplateFor(DecorationSetConfig data, Template prefab) => data.IsPremium ? PremiumSetPrefab : prefab;
}
