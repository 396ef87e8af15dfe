using Match3Base;
using Tools.Player;

namespace Tools.Tests.Player;

public sealed class BatchTests : IDisposable
{
    // Each frame has time for at least one move, and no level gives more: by then an attempt is over on the slowest machine.
    const int LongestAttempt = 100;

    readonly string before = Environment.CurrentDirectory;
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();
    readonly World world;
    readonly Toggle opener = new();
    readonly SceneObject panel;

    public BatchTests()
    {
        // Reports and saved batches lie where the program was started.
        Environment.CurrentDirectory = folder.FullName;
        world = new() { Data = folder.FullName, WaitsForLoads = true };
        Match3Services.Instance.RegisterService<IMatch3PiecesConfigProvider>(new Match3PiecesConfigProvider());
        panel = BatchPanel.Build(opener);
        _ = new SceneObject("Canvas") { new Canvas(), new SceneObject("Opener") { new Rect(), opener }, panel }.Live();
        opener.IsOn = true;
        Pass(2);
    }

    public void Dispose()
    {
        world.Quit();
        Environment.CurrentDirectory = before;
        folder.Delete(true);
    }

    BatchAutomaticPlayerManager Batch => panel.Get<BatchAutomaticPlayerManager>()!;
    BatchStageList List => panel.Get<BatchStageList>()!;

    void Pass(int frames)
    {
        for (int i = 0; i < frames; i++) world.Frame(.02f);
    }

    void Until(Func<bool> isSo)
    {
        for (int i = 0; !isSo(); i++)
        {
            Assert.True(i < 5000, "it never happens");
            Pass(1);
        }
    }

    void Choose(string stage, int attempts)
    {
        panel.Below(stage).Get<Button>()!.Click();
        Batch.chosenStages[^1].NumberofAttempts = attempts;
    }

    string[][] Report(int number) => [.. File.ReadLines($"CSVReport/out_New_{number}.csv").Select(static line => line.Split(','))];

    [Fact]
    public void A_batch_goes_on_out_of_sight_can_pause_and_end_and_writes_a_line_for_each_stage()
    {
        Choose("Stage1", 2);
        Choose("Stage2", 500);
        Batch.RunBatch();
        opener.IsOn = false;
        Until(() => File.Exists("CSVReport/out_New_0.csv"));
        Batch.PauseToggle.IsOn = true;
        Pass(LongestAttempt);
        var runner = panel.Get<AutomaticPlayerRunner>()!;
        int done = runner.Outputs.Count;
        Pass(LongestAttempt);
        Assert.Equal(done, runner.Outputs.Count);
        Batch.PauseToggle.IsOn = false;
        Until(() => runner.Outputs.Count > done);
        Batch.AbortBatch();
        done = runner.Outputs.Count;
        Pass(LongestAttempt);
        Assert.Equal((done, 2), (runner.Outputs.Count, Report(0).Length));

        // One that can't be played is left out, and the next one isn't.
        List.StageSelected(new() { Name = "Broken" });
        Batch.chosenStages.Reverse();
        Batch.chosenStages[1].NumberofAttempts = 1;
        Batch.RunBatch();
        Until(() => Batch.RunAndAbortText.Value == "Run");
        Assert.Equal(["Stage Name", "Stage2", "Stage1"], Report(1).Select(static line => line[0]));
        Assert.All(Report(1), static line => Assert.Equal(19, line.Length));
    }

    [Fact]
    public void A_saved_batch_comes_back_with_stages_that_are_files_and_without_lines_that_cant_be_read()
    {
        Directory.CreateDirectory("Stages");
        var mine = Resources.Load<StageConfig>("Match3/Configs/Stages/Stage3")!.Copy();
        mine.Name = "Mine";
        File.WriteAllText("Stages/Mine.json", StageJson.Write(mine));
        Choose("Stage1", 7);
        Batch.chosenStages[0].IntelligenceSliderValue = 2.5f;
        Batch.chosenStages[0].PlayerProfile = "Collector";
        List.SaveCurrentBatch();
        Assert.Equal("saved_batch_0.csv", List.BatchToLoadFileName);
        var back = Assert.Single(Batch.chosenStages);
        Assert.Equal(("Stage1", 7, 2.5f, "Collector"), (back.StageConfig.Name, back.NumberofAttempts, back.IntelligenceSliderValue, back.PlayerProfile));

        string line = File.ReadAllLines("SavedBatches/saved_batch_0.csv")[1];
        File.AppendAllText("SavedBatches/saved_batch_0.csv", $"{line.Replace("Stage1", "Mine")}\n{line.Replace("2.5", "2,5")}\n{line.Replace("Stage1", "../Mine")}\nStage2, 1\n{line.Replace("Stage1", "Stage2")}\n");
        List.SavedBatchesDropdown.Value = 0;
        Assert.Empty(Batch.chosenStages);
        List.SavedBatchesDropdown.Value = 1;
        Assert.Equal(["Stage1", "Mine", "Stage2"], Batch.chosenStages.Select(static s => s.StageConfig.Name));
    }
}
