using System.Collections;
using Lunvik.House;
using Lunvik.HUD;

namespace Lunvik.DLC;

/// <summary>Which house the player wants to see, and what it still lacks.</summary>
public sealed class DLCOnDemandScreenParams : Asset
{
    public required string HouseId { get; init; }
    public required IReadOnlyCollection<string> DLCNames { get; init; }
}

/// <summary>Over the map: fetches a house and opens it.</summary>
sealed class DLCOnDemandScreen : TweenPopupBase
{
    // Only the cross leads out: a key that was meant for something else shouldn't.
    readonly ZKBackKeyAction noBackKey = ZKBackKeyAction.Nothing();
    readonly DLCController controller = new();

    public required LocalisedText Title { get; init; }
    public required Portrait Picture { get; init; }
    public required ProgressBarView ProgressBarView { get; init; }
    public required ProgressBar Bar { get; init; }
    public required Text Amount { get; init; }
    public required Button Close { get; init; }

    protected override void OnCreated()
    {
        base.OnCreated();
        ZKBackKeyManager.Instance.PushAction(noBackKey);
    }

    protected override void OnDestroyed()
    {
        ZKBackKeyManager.Instance.RemoveAction(noBackKey);
        base.OnDestroyed();
    }

    protected override void OnStarted()
    {
        var wanted = (DLCOnDemandScreenParams)ScreenParams!;
        var house = HouseCatalog.Instance.GetHouse(wanted.HouseId);
        Title.Term = house?.HouseTitle ?? "";
        Picture.Of = house?.HouseImage;
        var download = Run(Download(wanted));
        // What has begun to arrive still does.
        Close.Clicked += download.Stop;
    }

    protected override void OnUpdate() => Amount.Value = $"{Bar.Part * 100:0}%";

    IEnumerator Download(DLCOnDemandScreenParams house)
    {
        controller.Init(ProgressBarView);
        yield return controller.StartDownloads(house.DLCNames);
        if (controller.SucceedDownloading())
        {
            Flow.ScheduleTrigger(ZKMachinaStates.MAP, ZKMachinaTriggers.House, new HouseSceneParams { HouseId = house.HouseId });
            Flow.DispatchTrigger(ZKMachinaTriggers.BackKey);
        }
        else Flow.DispatchTrigger(ZKMachinaTriggers.DLCFailed, house);
    }

    [Template("Screens/Download")]
    static SceneObject Build()
    {
        var house = new SceneObject("House") { Rect.Filling(-8), new Portrait() };
        var bar = Kit.Progress(720, 64, 0, "0%").At(80, 602);
        var view = ProgressBarView.On(bar);
        var popup = Kit.Popup("download_title", 880, 730, Kit.Window(Backdrop.Mint, 720, 396, house).At(80, 166), bar.With(_ => view)).WithCross();
        return popup.With(p => new DLCOnDemandScreen
        {
            Title = p.LocalisedText("Title"), Picture = house.Get<Portrait>()!,
            ProgressBarView = view, Bar = bar.Get<ProgressBar>()!, Amount = p.Text("Amount"), Close = p.Button("Close"),
        }).Leading("Close", ZKMachinaTriggers.BackKey);
    }
}
