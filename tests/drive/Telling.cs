using Lunvik.House;
using ZKQuorl;
using ZKQuorl.Flow;

namespace Drive;

/// <summary>Shows a dialogue, comic or film by its name, whatever the player has done so far.</summary>
static class Telling
{
    public static void Begin(Step step)
    {
        // A film plays in its own house, which has to be open.
        if (step.Rest.EndsWith("Cinematic") && HouseSceneController.GetInstance() is { } house && house.GetCurrentHouse()?.MasteredHouseCinematicAsset == step.Rest)
        {
            house.InitCinematic();
            return;
        }
        var (state, story) = Find(step);
        string tools = Settings.Get("tools");
        // Nothing else leads there from just anywhere.
        Settings.Set("tools", "on");
        ZKMachina.Instance.ForceStageDebugOnly(state, story);
        Settings.Set("tools", tools);
    }

    static (ZKMachinaStates, Asset) Find(Step step)
    {
        string name = step.Rest;
        if (Bundle.Load("dialogues")!.Assets.Contains(name)) return (ZKMachinaStates.DIALOG, new FlowvineDialogParams { AssetBundleName = "dialogues", DialogSceneName = name });
        if (!Bundle.Load("introduction")!.Assets.Contains(name)) throw step.Fail("there is no such story");
        return (ZKMachinaStates.INTRODUCTION, new TimelineScreenParams
        {
            BundleName = "introduction", SceneName = name, ZkMachinaState = ZKMachinaStates.INTRODUCTION, SkipButtonCallback = static () => { },
        });
    }
}
