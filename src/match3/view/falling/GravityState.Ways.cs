using System.Numerics;
using static Match3Base.Match3Constants;

namespace Match3Base;

public sealed partial class GravityState
{
    const float Grows = .14f, Shrinks = .1f, BesidePortal = .4f, PortalLead = .25f;

    /// <summary>The way of one piece. Where it passes a portal, a copy sinks into the one end while it rises from the other.</summary>
    Sequence MakeFall(GravityPath path, VisualPieceBehaviour piece)
    {
        // It rests where it is and then goes all the way: halfway it would run into the one before it.
        var fall = new Sequence().Delay(Config.delay * (path.Tick + path.Rests)).OnStart(() => piece.PlayPieceAnimation(PieceFX.GRAVITY_START_TRIGGER)).OnComplete(() => Land(piece));
        int from = 0;
        foreach (int portal in path.teleportPoints)
        {
            var copy = ZKApp.InstanceManager.Instantiate(PieceConfig.Match3Pieces.Find(path.pieceId)!.Prefab!, boardView.Object);
            var sinking = Part(copy, path, from, portal);
            // It's gone before the next one is there.
            sinking.Insert(sinking.Duration - 2 * Config.fallAnimationTime, copy.ScaleTo(0, Shrinks)).OnComplete(() => ZKApp.InstanceManager.Destroy(copy));
            Follow(fall, sinking);
            from = portal;
        }
        Follow(fall, Part(piece.Object, path, from, path.positions.Count));
        return fall;
    }

    static void Follow(Sequence fall, Sequence part) => fall.Insert(fall.Duration == 0 ? 0 : fall.Duration - PortalLead, part);

    Sequence Part(SceneObject moving, GravityPath path, int from, int to)
    {
        bool comesOut = from > 0, goesIn = to < path.positions.Count;
        List<Vector3> points = [.. path.positions[from..to].Select(cell => boardView.GetPiecePosition(cell, MATCHABLE_LAYER))];
        if (comesOut) points.Insert(0, Beside(path.positions[from], -BesidePortal));
        if (goesIn) points.Add(Beside(path.positions[to - 1], BesidePortal));
        moving.Position = points[0];
        float t = Config.fallAnimationTime;
        var part = Sequence.Of(moving.MoveAlong([.. points], t * points.Count + t, curved: false).Ease(Ease.Linear));
        if (!comesOut && IsOnBoard(path.GetStartPosition())) return part;
        moving.LocalScale = default;
        return part.Insert(0, moving.ScaleTo(1, Grows));
    }

    /// <summary>So many cells on in the direction in which the fruit falls there.</summary>
    Vector3 Beside(GridPosition cell, float cells) =>
        Vector3.Lerp(boardView.GetPiecePosition(cell, MATCHABLE_LAYER), boardView.GetPiecePosition(cell + boardInfoStrategy.GetGravityDirection(cell.x, cell.y), MATCHABLE_LAYER), cells);

    static void Land(VisualPieceBehaviour piece)
    {
        piece.PlayPieceAnimation(PieceFX.GRAVITY_BOUNCE_TRIGGER);
        ZKApp.Audio.PlaySound("sfx_ingame_pieces_falling", additively: false);
    }
}
