using System.Numerics;
using static Match3Base.Match3Constants;

namespace Match3Base;

public sealed partial class DestroyState
{
    static readonly Template collectCoinFx = Template.At("Effects/Coin")!;

    /// <summary>When all goals are reached, every power that goes off throws coins. The first to land counts for all of them.</summary>
    void CollectCoinAnimation(Vector3 from)
    {
        const int Coins = 3;
        const float Apart = .045f;
        var end = boardInfoStrategy.GetCoinUIPosition();
        float seconds = Config.CollectTime * Across(from, end) / Across(boardView.GetPiecePosition(BOARD_WIDTH - 1, BOARD_HEIGHT - 1, MATCHABLE_LAYER), end);
        for (int i = 0; i < Coins; i++)
        {
            var coin = Flights.Of(boardView).Launch(collectCoinFx, from);
            bool counts = i == 0;
            Fly(Sequence.Of(coin.MoveAlong(Curved(from, end, Config.CurveFactor), seconds).Ease(Ease.OutQuad)).Delay(Apart * i), () =>
            {
                Instances.Destroy(coin);
                if (!counts) return;
                boardInfoStrategy.IncreaseCoinCollectGoal(1);
                ZKApp.Audio.PlaySound("sfx_ingame_bonus_collect_coin");
            });
        }
    }

    static float Across(Vector3 from, Vector3 to) => Vector2.Distance(new(from.X, from.Y), new(to.X, to.Y));

    /// <summary>It comes forward when the last grass over it has gone, shakes itself clean and fades.</summary>
    void DestroyTreasure(int treasureId)
    {
        const float Rising = .3f, Growing = .8f, Fading = .3f;
        var treasure = boardView.GetTreasure(treasureId);
        var picture = treasure.GetInChildren<SpriteRenderer>()!;
        var found = new Sequence().Delay(LastGrassOver(treasureId))
            .Insert(0, () =>
            {
                picture.SortingLayer = BoardOrder.Pieces;
                picture.Order = BoardOrder.Selection;
                picture.Alpha = 1;
                ZKApp.Audio.PlaySound("sfx_ingame_goal_hidden");
                var earth = Instances.Instantiate(Template.At("Effects/Burst")!, treasure.Position, Quaternion.Identity).Get<VisualFxController>()!;
                earth.SetParticleTexture(Sprite.At("particles/earth"), 14);
                earth.SetParticleColor(Colour.White);
                earth.PlayParticle();
            })
            .Insert(0, treasure.MoveZTo(-5, Rising)).Insert(0, treasure.TurnTo(default, Rising))
            .Insert(0, treasure.ScaleTo(treasure.LocalScale * Config.TreasureFinalScale, Growing).Ease(Ease.InOutBack))
            .Append(treasure.PunchTurn(Config.TreasurePunchScaleOnDestroy, Config.TreasurePunchDuration, Config.TreasurePunchVibrato, Config.TreasurePunchElastic))
            .Append(Tween.To(() => picture.Alpha, a => picture.Alpha = a, 0, Fading, picture));
        Fly(found, () => Instances.Destroy(treasure));
    }

    float LastGrassOver(int treasureId)
    {
        HashSet<GridPosition> cells = [.. boardInfoStrategy.GetStageConfig().GetCollectTreasures()[treasureId].Positions.Select(p => p.ToGridPosition())];
        return toDestroy.SelectMany(entry => entry.piecesToDestroy).Where(gone => gone.Layer == GRASS_LAYER && cells.Contains(gone.Piece.ToGridPosition()))
            .Select(StartOf).DefaultIfEmpty().Max();
    }
}
