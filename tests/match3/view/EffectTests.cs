using System.Numerics;

namespace Match3.Tests;

/// <summary>Flights, bolts and arrivals: others wait for their ends.</summary>
public sealed class EffectTests
{
    readonly World world = new();

    void Pass(float seconds)
    {
        for (int i = 0; i < MathF.Round(seconds * 100); i++) world.Frame(.01f);
    }

    [Theory]
    // Slow over a short way, but never longer than the longest; a flight shorter than its own growing still ends.
    [InlineData(true, .5f, .5f)]
    [InlineData(true, 3, 1.7f)]
    [InlineData(true, .05f, .05f)]
    [InlineData(false, .5f, 1.7f)]
    public void AFlightTakesItsTime(bool isSpeedBased, float way, float seconds)
    {
        var piece = new SceneObject("Piece").Live();
        int answers = 0;
        var flight = new CollectPieceAnimationConfig { SpeedBased = isSpeedBased, OffsetY = 1 }.CreateAnimationSequence(piece, new(way, 2, 0), () => answers++);
        flight.Play();
        Pass(seconds - .02f);
        Assert.False(flight.IsComplete);
        Pass(.25f);
        Assert.True(flight.IsComplete);
        Assert.Equal((new Vector3(way, 3, -7), 1), (piece.Position, answers));
    }

    [Fact]
    public void BoltsKeepTheirDelayHoweverOftenTheyAreUsed()
    {
        var bolt = ZKApp.InstanceManager.Instantiate(Template.At("Effects/Bolt")!).Get<LightingFxController>()!;
        var usual = bolt.lightFx1.Delay;
        for (int i = 0; i < 3; i++) bolt.PlayBolt(Colour.White, default, new(.5f, 0, 0), new(11, 0, 0), 1);
        // The first end is too near to be struck.
        Assert.Equal((usual, usual + 1), (bolt.lightFx1.Delay, bolt.lightFx2.Delay));
        Assert.Equal((false, true), (bolt.lightFx1.IsAlive, bolt.lightFx2.IsAlive));
        Pass(2.1f);
        Assert.False(bolt.Object.Active);
    }

    [Fact]
    public void AnArrivingBoosterTellsWhenItHasLanded()
    {
        var arrival = Template.At("Effects/EnterBooster")!.Copy();
        bool hasLanded = false;
        arrival.Get<IBasicFX>()!.OnFxComplete(() => hasLanded = true);
        Pass(.3f);
        Assert.False(hasLanded);
        Pass(.08f);
        Assert.True(hasLanded);
        Pass(1);
        Assert.False(arrival.Exists());
    }

    [Fact]
    public void ABurstServesOnePieceAfterTheOther()
    {
        foreach (var (fruit, colour) in new[] { ("strawberry", "#fb3a4a"), ("lemon", "#ffe22e") })
        {
            ZKApp.InstanceManager.Instantiate(Template.At("Pieces/" + fruit)!).Get<VisualPieceBehaviour>()!.PlayPieceAnimation(PieceFX.MATCH_TRIGGER);
            Pass(.1f);
            var burst = Assert.Single(Scenes.All<VisualFxController>()).Object;
            var bits = burst.GetInChildren<PieceParticlesFx>()!.Get<Particles>()!;
            Assert.Equal((6, Colour.Parse(colour)), (bits.Count, bits.Tint));
            Pass(1);
            Assert.False(burst.Active);
        }
    }
}
