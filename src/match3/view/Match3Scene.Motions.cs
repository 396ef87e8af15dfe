/*
 * Gives the board object its moving parts; Build calls this before it asks the board for
 * IBoardAnimations.
 */
namespace Match3Base;

static partial class Match3Scene
{
    /// <summary>Lets the board move.</summary>
    static void AddMotions(SceneObject board)
    {
        board.Add(BoardGraph.Make());
        board.Add(new Flights());
        board.Add(new BoardAnimationController());
    }
}
