using Lunvik.House;
using ZKQuorl.Flow;

namespace Drive;

/// <summary>Shows a dialogue, comic or film by its name, whatever the player has done so far.</summary>
static class Telling
{
    public static void Begin(Step step)
    {
        var flow = ZKMachina.Instance;
        var state = flow.GetCurrentState();
        if (!Bundle.Load("dialogues")!.Assets.Contains(step.Rest)) throw step.Fail("there is no such story");
        flow.ScheduleTrigger(state, ZKMachinaTriggers.Dialog, new FlowvineDialogParams { AssetBundleName = "dialogues", DialogSceneName = step.Rest });
    }
}
