using System.Collections;

namespace Match3Base;

/// <summary>Names the state in which the board's motions are.</summary>
public sealed class StateText : Component
{
    const float Every = .2f;

    public required Text text { get; init; }

    protected override void OnStarted()
    {
        if (Scenes.Find<BoardAnimationController>() is { } board) Run(Follow(board));
    }

    IEnumerator Follow(BoardAnimationController board)
    {
        while (true)
        {
            foreach (var state in Enum.GetValues<Match3AnimationState>())
            {
                if (!board.IsStateMachineInState(state)) continue;
                text.Value = state.ToString();
                break;
            }
            yield return Wait.Seconds(Every);
        }
    }
}
