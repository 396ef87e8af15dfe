/*
 * Keeps waiting routines in one list for the next frame's pass and one for the frame's end. A
 * routine puts itself back each time it has to wait. StepFrame must come before StepEndOfFrame in
 * a frame, as framePassed tells Resume whether the pass has begun.
 */
using System.Collections;

namespace Engine;

/// <summary>Steps what waits for the next frame or for the end of this one.</summary>
sealed class Routines(Clock clock)
{
    List<Routine> next = [], endOfFrame = [], stepped = [];
    bool framePassed;

    public Routine Run(Component? owner, IEnumerator steps)
    {
        var routine = new Routine(this, owner, steps);
        // Added before the first step, which may already end it and take it off again.
        if (owner is not null) (owner.Routines ??= []).Add(routine);
        routine.Step();
        return routine;
    }

    public void NextFrame(Routine routine)
    {
        routine.Due = clock.Frame + 1;
        next.Add(routine);
    }

    public void EndOfFrame(Routine routine) => endOfFrame.Add(routine);

    /// <summary>Goes on in this frame's pass if that is still to come.</summary>
    public void Resume(Routine routine)
    {
        routine.Due = framePassed ? clock.Frame + 1 : clock.Frame;
        next.Add(routine);
    }

    public void StepFrame()
    {
        framePassed = true;
        Swap(ref next);
        // A routine that waits since early in frame 7 is due in 8, so the pass of 7 puts it back.
        foreach (var routine in stepped)
            if (routine.Due > clock.Frame) next.Add(routine);
            else routine.Step();
        stepped.Clear();
    }

    public void StepEndOfFrame()
    {
        Swap(ref endOfFrame);
        foreach (var routine in stepped) routine.Step();
        stepped.Clear();
        framePassed = false;
    }

    /// <summary>
    /// Steps then add to the emptied list, not to the one being walked.
    /// </summary>
    void Swap(ref List<Routine> waiting) => (waiting, stepped) = (stepped, waiting);
}
