namespace Match3Base;

static partial class Match3Scene
{
    static partial void AddMotions(SceneObject board)
    {
        board.Add(BoardGraph.Make());
        board.Add(new Flights());
        board.Add(new BoardAnimationController());
    }
}
