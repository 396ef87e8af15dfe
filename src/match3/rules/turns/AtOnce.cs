using System.Collections;

namespace Match3Base;

/// <summary>Runs routines without frames.</summary>
public static class AtOnce
{
    /// <summary>Steps a routine, and each one it waits for, to its end inside this call.</summary>
    public static void Run(IEnumerator steps)
    {
        while (steps.MoveNext())
            if (steps.Current is IEnumerator nested) Run(nested);
    }
}
