using System.Numerics;
using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>How powers strike: beams along lines, blows round bombs, and a kick that the whole board feels.</summary>
static class Strikes
{
    const float SecondsPerCell = .045f, BeamStays = .12f, OuterLater = .06f, BeamKick = .05f, BlowKick = .09f;

    static readonly Template beam = Template.At("Effects/Beam")!, star = Template.At("Effects/BeamStar")!, blow = Template.At("Effects/Blow")!;

    public static void Show(Match3BoardView board, DestroyedPiece power)
    {
        var pattern = power.MatchDestroy!;
        if (RaysOf(power.Piece.ToGridPosition(), power, pattern) is not { Count: > 0 } rays)
        {
            Blow(board, power.Piece.ToGridPosition(), pattern.Grid.Width);
            return;
        }
        // All beams of a power fade at the same time: one alone would end in a straight cut where it began.
        float last = rays.Max(static ray => ray.Delay + ray.Seconds);
        foreach (var ray in rays) Shoot(board, ray, last);
        foreach (var cell in rays.Select(static ray => ray.Cell).Distinct()) Shine(board, cell, last);
        Kick.Camera(BeamKick);
    }

    /// <summary>The way of one beam, from its cell on.</summary>
    readonly record struct Ray(GridPosition Cell, Direction Way, int Cells, float Delay = 0)
    {
        public float Length => Cells - .5f;
        public float Seconds => (Cells + 1) * SecondsPerCell;
    }

    static List<Ray> RaysOf(GridPosition cell, DestroyedPiece power, MatchDestroy pattern)
    {
        List<Ray> rays = [];
        if (pattern.EnableDirectionalDestroy)
            foreach (var way in pattern.DestroyDirections)
            {
                rays.Add(new(cell, way, CellsToEdge(cell, way)));
                foreach (var side in DirectionUtils.GetPerpendicularDirections(way))
                {
                    var beside = cell;
                    for (int i = 1; i <= pattern.DestroyAdditionalRange; i++)
                        if (BoardUtils.IsInsideBounds(beside += side)) rays.Add(new(beside, way, CellsToEdge(beside, way), OuterLater * i));
                }
            }
        else if (power.CheckDestroyMethodBits(DestroyMethod.Cross))
            foreach (var way in DirectionUtils.OrthogonalDirectionsNoCenter) rays.Add(new(cell, way, Math.Min(pattern.Grid.Width / 2, CellsToEdge(cell, way))));
        rays.RemoveAll(static ray => ray.Cells == 0);
        return rays;
    }

    static int CellsToEdge(GridPosition cell, Direction way)
    {
        int cells = 0;
        while (BoardUtils.IsInsideBounds(cell += way)) cells++;
        return cells;
    }

    static void Shoot(Match3BoardView board, Ray ray, float fades)
    {
        var (from, to) = (board.GetPiecePosition(ray.Cell, MATCHABLE_LAYER), board.GetPiecePosition(ray.Cell + ray.Way, MATCHABLE_LAYER));
        var shot = ZKApp.InstanceManager.Instantiate(beam, from, Quaternion.Identity);
        shot.LocalAngles = new(0, 0, MathF.Atan2(to.Y - from.Y, to.X - from.X) * 180 / MathF.PI);
        var (light, tip) = (shot.Find("Light")!.Get<SpriteRenderer>()!, shot.Find("Tip")!);
        light.Size = new(0, 1);
        tip.LocalPosition = default;
        var grow = Tween.Value(0f, ray.Length, ray.Seconds, reached =>
        {
            light.Size = light.Size with { X = reached };
            tip.LocalPosition = new(reached, 0, 0);
        }).Ease(Ease.Linear);
        new Sequence().Insert(ray.Delay, grow).Insert(fades, shot.ScaleTo(new Vector3(1, 0, 1), BeamStays).Ease(Ease.InQuad))
            .OnComplete(() => ZKApp.InstanceManager.Destroy(shot)).Play();
    }

    /// <summary>Where beams meet, a star hides their seam.</summary>
    static void Shine(Match3BoardView board, GridPosition cell, float fades)
    {
        var shone = ZKApp.InstanceManager.Instantiate(star, board.GetPiecePosition(cell, MATCHABLE_LAYER), Quaternion.Identity);
        new Sequence().Insert(0, shone.ScaleTo(1, SecondsPerCell).From(Vector3.Zero)).Insert(fades, shone.ScaleTo(0, BeamStays).Ease(Ease.InQuad))
            .OnComplete(() => ZKApp.InstanceManager.Destroy(shone)).Play();
    }

    public static void Blow(Match3BoardView board, GridPosition cell, int cells)
    {
        var struck = ZKApp.InstanceManager.Instantiate(blow, board.GetPiecePosition(cell, MATCHABLE_LAYER), Quaternion.Identity);
        struck.LocalScale = new(cells / 5f);
        Kick.Camera(BlowKick * cells / 5);
    }

    [Template("Effects/Beam")]
    static SceneObject Beam() => new("Beam")
    {
        new SceneObject("Light") { new SpriteRenderer { Sprite = Sprite.At("effects/beam"), Size = new(0, 1), Pivot = new(0, .5f), SortingLayer = BoardOrder.Overlay, Order = 8 } },
        new SceneObject("Tip") { new SpriteRenderer { Sprite = Sprite.At("effects/beam-tip"), Size = Vector2.One, Pivot = new(0, .5f), SortingLayer = BoardOrder.Overlay, Order = 9 } },
    };

    [Template("Effects/BeamStar")]
    static SceneObject BeamStar() => new("BeamStar") { new SpriteRenderer { Sprite = Sprite.At("effects/flash"), Size = new(1.9f), SortingLayer = BoardOrder.Overlay, Order = 10 } };

    /// <summary>Drawn for a blow five cells wide.</summary>
    [Template("Effects/Blow")]
    static SceneObject BlowOfBomb() => new("Blow")
    {
        Part("Ring", "effects/ring", 7), Part("Flash", "effects/flash", 10),
        new SceneObject("Puffs")
        {
            new Particles
            {
                Sprites = [Sprite.At("effects/puff")], Burst = 5, Duration = .01f, Life = (.3f, .5f), Size = (.7f, 1.1f), EndSize = 1.5f, Speed = (2.5f, 4), Turn = (0, 360), Source = new(1),
                SortingLayer = BoardOrder.Overlay, Order = 6,
            },
        },
        new CustomAnimationFxController(),
        new ClipPlayer(new Clip("blow").Ease(Ease.OutQuad)
            .Scale("Ring", (0, .6f), (.22f, 4.6f)).Value<SpriteRenderer, float>("Ring", static (r, a) => r.Alpha = a, (0, 1), (.14f, 1), (.26f, 0))
            .Scale("Flash", (0, 1.2f), (.06f, 3.4f), (.14f, 0))
            .Call(.6f, nameof(CustomAnimationFxController.DestroyFx))) { First = "blow" },
    };

    static SceneObject Part(string name, string drawing, int order) =>
        new(name) { new SpriteRenderer { Sprite = Sprite.At(drawing), Size = Vector2.One, SortingLayer = BoardOrder.Overlay, Order = order } };
}
