using Lunvik.DLC;
using Lunvik.House;
using Lunvik.Persistence;
using ZKQuorl;
using ZKQuorl.Flow;

namespace Lunvik.Map;

/// <summary>Leads from the map into a house; first its content is fetched, where it isn't here yet.</summary>
public sealed class HouseAccessButton : Component
{
    const string DOWNLOAD_LOCALE_KEY = "dlc_download_bt";

    string houseId = "";
    IDLCDependency dlcDependencyResolver = null!;

    public required Button button { get; init; }
    public LocalisedText? buttonTextLocalize { get; init; }
    public bool isButtonEnabled { get; private set; } = true;

    public void Init(string houseId)
    {
        this.houseId = houseId;
        dlcDependencyResolver = GameServices.GetService<IDLCDependency>()!;
        if (!dlcDependencyResolver.AreHouseDLCDependenciesResolved(houseId)) buttonTextLocalize?.Term = DOWNLOAD_LOCALE_KEY;
    }

    /// <summary>Before a house's story nothing invites to go in.</summary>
    public void SetEnabled(bool value) => button.Object.Active = isButtonEnabled = value;

    protected override void OnStarted()
    {
        button.Clicked += AccessHouse;
        ZKDebug.Assert(houseId != "", "Assertion Failed!");
    }

    protected override void OnDestroyed() => button.RemoveListeners();

    void AccessHouse()
    {
        if (!isButtonEnabled) return;
        var onboarding = GameStatus.Instance.OnboardingSystem;
        onboarding.OnEnterHouse1();
        onboarding.OnEnterHouse2();
        if (dlcDependencyResolver.AreHouseDLCDependenciesResolved(houseId)) ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.House, new HouseSceneParams { HouseId = houseId });
        else ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.DLCOnDemand, new DLCOnDemandScreenParams
        {
            HouseId = houseId, DLCNames = dlcDependencyResolver.GetHouseDLCNamesForNextHouse(int.Parse(houseId)),
        });
    }
}
