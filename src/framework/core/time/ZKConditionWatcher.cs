using System.Collections;

namespace ZKQuorl;

public delegate bool ConditionCheckCallback();

/// <summary>Runs an action once, as soon as a condition holds: at the end of this frame at the earliest.</summary>
public sealed class ZKConditionWatcher : ZKWait
{
    readonly ConditionCheckCallback condition;
    readonly Action action;

    public ZKConditionWatcher(Component host, ConditionCheckCallback condition, Action action) : base(host)
    {
        (this.condition, this.action) = (condition, action);
        if (condition is null) Complain("Cant wait a null condition...");
        else if (action is null) Complain("Cant wait to call a null callback...");
        else Start();
    }

    protected override IEnumerator WaitAndDo()
    {
        do yield return Wait.EndOfFrame;
        while (Paused || !condition());
        action();
    }

    protected override void Complain(string mistake) => ZKDebug.LogError("[ZKConditionWatcher] " + mistake);
}
