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
        TestStage.Catalogue();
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

    SceneObject Use(Template kind)
    {
        var piece = ZKApp.InstanceManager.Instantiate(kind);
        world.Frame(1 / 60f);
        return piece;
    }

    static string Pose(SceneObject piece) => string.Join('\n', piece.AllInChildren<SpriteRenderer>(inactive: true).Where(static picture => picture.Object.Name != "Glint")
        .Select(static picture => $"{picture.Object} {picture.Object.ActiveInTree} {picture.Object.Matrix} {picture.Tint} {picture.Flash}"));
}
