/*
 * Walks at random through the game's own flow graph and checks after each step that leaves the
 * flow idle that stack, screen, touch lock and back key actions still agree. The graph's screens
 * are first replaced by one test template. A step is a key press, a click or a dispatched trigger,
 * and often the next one follows before the change is over. Dispatch records its triggers in log,
 * which a failure message quotes.
 */
using System.Numerics;
using ZKQuorl.Flow;

namespace ZKQuorl.Tests;

public class FlowWalkTests
{
    static readonly ZKMachinaTriggers[] triggers = Enum.GetValues<ZKMachinaTriggers>();

    readonly List<string> log = [];

    /// <summary>A player who presses everything, often before the last change is over.</summary>
    [Theory]
    [InlineData(10_000, "Test/Bare", 43)]
    [InlineData(600, "Test/Ways", 20)]
    public void WhateverIsPressedTheFlowComesToRestInOrder(int steps, string screen, int states)
    {
        var world = new World();
        // The fixed seed makes each run press the same things, so a failure at some step can be
        // repeated.
        Random.Seed(7);
        var graph = Resources.Load<FlowGraph>("ZKMachina/Flow")!;
        foreach (var state in graph.States)
        {
            state.Screen = screen;
            // Whoever leaves by it leaves a used action behind, which would hide what others do wrong.
            if (state.Layer != ZKMachinaLayer.Scene) state.To.Remove(ZKMachinaTriggers.BackKey);
        }
        var flow = ZKMachina.Instance;
        var seen = new HashSet<ZKMachinaStates>();
        flow.DispatchTrigger(ZKMachinaTriggers.DLCLoader);
        for (int step = 0; step < steps; step++)
        {
            // Three steps in ten are a key or a click, the others dispatch a trigger.
            if (Random.Value < .3f) world.Frame(.02f, Hands());
            else Dispatch(flow);
            // 30% of the steps wait for rest, and half of the remaining 70% run a single frame.
            // After the last 35% no frame runs here, so triggers pile up while a change is under
            // way.
            if (Random.Value < .3f) Rest(world, flow);
            else if (Random.Value < .5f) world.Frame(.02f);
            if (flow.IsIdle) Check(flow, seen, step);
        }
        // Without a lower bound a walk that got stuck in a few screens would pass the checks. The
        // bound is lower for the shorter walk.
        Assert.InRange(seen.Count, states, 50);
    }

    /// <summary>Escape, or a click somewhere.</summary>
    InputEvent[] Hands()
    {
        var at = new Vector2(Random.Value * Screen.Width, Random.Value * Screen.Height);
        return Random.Value < .6f
            ? [new(InputKind.KeyDown, Key: Key.Escape), new(InputKind.KeyUp, Key: Key.Escape)]
            : [new(InputKind.Down, at), new(InputKind.Up, at)];
    }

    void Dispatch(ZKMachina flow)
    {
        // Mostly something that leads on from here, sometimes anything.
        var ways = triggers.Where(t => flow.HasTransition(flow.GetCurrentState(), t)).ToArray();
        // Four times in five one of the ways from here is picked. A state without ways falls
        // through to any trigger. The upper bound of Range must be exclusive, as Length is passed.
        var trigger = ways.Length > 0 && Random.Value < .8f ? ways[Random.Range(0, ways.Length)] : triggers[Random.Range(0, triggers.Length)];
        log.Add($"{flow.GetCurrentState()}:{trigger}");
        flow.DispatchTrigger(trigger);
    }

    static void Rest(World world, ZKMachina flow)
    {
        for (int frames = 0; !flow.IsIdle; frames++)
        {
            // 1000 frames are 20 seconds of game time, after which the flow counts as hanging.
            if (frames > 1000) Assert.Fail($"the flow hangs in {flow.GetCurrentState()}");
            world.Frame(.02f);
        }
    }

    void Check(ZKMachina flow, HashSet<ZKMachinaStates> seen, int step)
    {
        var current = flow.StateStack.First();
        seen.Add(current.GetStateEnum());
        var stack = string.Join(' ', flow.StateStack.Reverse().Select(s => s.Name));
        Assert.False(ZKTouchLocker.isLocked || !Touches.Enabled, $"{stack} is locked after {step} steps");
        Assert.True(flow.GetCurrentState() == current.GetStateEnum(), $"{flow.GetCurrentState()} isn't on top of {stack} after {step} steps");
        Assert.True(current.Screen is { IsShowing: true, Object.ActiveInTree: true }, $"{current.Name} can't be seen after {step} steps ({stack})");
        // As many actions as open states: one too few and the key would do nothing somewhere, one
        // too many and a closed state would still answer it. The last twelve triggers are added to
        // the message, without keys and clicks.
        Assert.True(flow.StateStack.Count == ZKBackKeyManager.Instance.Count, $"{ZKBackKeyManager.Instance.Count} actions for {stack} after {step} steps: {string.Join(' ', log.TakeLast(12))}");
    }
}
