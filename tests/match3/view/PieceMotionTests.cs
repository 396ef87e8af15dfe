namespace Match3.Tests;

/// <summary>Pieces serve again and again, and each has parts and motions of its own.</summary>
public sealed class PieceMotionTests
{
    static readonly string[] motions =
    [
        PieceFX.MATCH_CREATE_SPECIAL_TRIGGER, PieceFX.MATCH_TRIGGER, PieceFX.VANISH_TRIGGER, PieceFX.NUDGE_TRIGGER, PieceFX.HOP_TRIGGER, PieceFX.STEP_TRIGGER, PieceFX.GRAVITY_START_TRIGGER,
    ];

    readonly World world = new();

    [Fact]
    public void NothingOfAMotionIsLeftWhenAPieceIsUsedAgain()
    {
        Match3BoardView.KeepPools(TestStage.Catalogue());
        List<string> complaints = [];
        void Hear(LogLine line)
        {
            if (line.Level != LogLevel.Info) complaints.Add(line.ToString());
        }
        Log.Written += Hear;
        try
        {
            foreach (var kind in PieceConfig.Match3Pieces.entries.Select(static entry => entry.Prefab).OfType<Template>().Distinct())
            {
                var piece = Use(kind);
                string whole = Pose(piece);
                foreach (string motion in motions)
                {
                    piece.Get<VisualPieceBehaviour>()!.PlayPieceAnimation(motion);
                    for (int i = 0; i < 6; i++) world.Frame(1 / 60f);
                    ZKApp.InstanceManager.Destroy(piece);
                    Assert.Same(piece, Use(kind));
                    Assert.Equal((kind.Path, motion, whole), (kind.Path, motion, Pose(piece)));
                }
            }
        }
        finally { Log.Written -= Hear; }
        // A clip that moves a part which its piece hasn't got says so.
        Assert.Empty(complaints);
    }

    [Fact]
    public void APieceThatIsUsedAgainAppearsAsItDidTheFirstTime()
    {
        Match3BoardView.KeepPools(TestStage.Catalogue());
        for (int i = 0; i < 2; i++)
        {
            var piece = ZKApp.InstanceManager.Instantiate(Template.At("Pieces/hen_asleep")!);
            piece.Get<VisualPieceBehaviour>()!.PlayPieceAnimation(PieceFX.MATCH_CREATE_SPECIAL_TRIGGER);
            for (int frames = 0; frames < 6; frames++) world.Frame(1 / 60f);
            Assert.Equal(PieceFX.MATCH_CREATE_SPECIAL_TRIGGER, piece.Get<PieceFX>()!.PieceAnimationController!.Current);
            ZKApp.InstanceManager.Destroy(piece);
        }
    }

    [Fact]
    public void AMatchStirsWhatItSparesBesideIt()
    {
        // Only lemons open this wall, and the first strawberry is chained.
        var stage = TestStage.Draw("""
            BwC
            AAB
            CBA
            """, new() { ['w'] = 142 });
        stage.At(0, 1).PiecesId[Match3Constants.CHAIN_LAYER] = 9;
        var match = new VisibleMatch(stage).Swap(2, 2, Direction.Up);
        HashSet<string> wall = [], freed = [];
        for (int i = 0; i < 60; i++)
        {
            match.Frames(1);
            wall.Add(match.Doing(new GridPosition(1, 0)));
            freed.Add(match.Doing(new GridPosition(0, 1)));
        }
        Assert.Contains(PieceFX.NUDGE_TRIGGER, wall);
        Assert.Contains(PieceFX.HOP_TRIGGER, freed);
    }

    SceneObject Use(Template kind)
    {
        var piece = ZKApp.InstanceManager.Instantiate(kind);
        world.Frame(1 / 60f);
        return piece;
    }

    static string Pose(SceneObject piece) => string.Join('\n', piece.AllInChildren<SpriteRenderer>(inactive: true).Where(static picture => picture.Object.Name != "Glint")
        .Select(static picture => $"{picture.Object} {picture.Object.ActiveInTree} {picture.Object.Matrix} {picture.Tint} {picture.Flash}"));
}
