using Match3.Tests;
using Tools.Editor;

namespace Content.Tests;

public sealed class StageEditorTests
{
    /// <summary>Whoever opens a stage and saves it, or all of them, must not change what is played.</summary>
    [Fact]
    public void OpeningAndSavingChangesNoStage()
    {
        var world = new World();
        TestStage.Catalogue();
        Scenes.Load("StageEditorScene");
        for (int i = 0; i < 3; i++) world.Frame(1 / 60f, []);
        var stages = Resources.LoadAll<StageConfig>("Match3/Configs/Stages");
        string[] before = [.. stages.Select(stage =>
        {
            stage.Id = 0;
            return StageJson.Write(stage);
        })];
        StageSerializerManager.instance.ReSaveAllStages();
        Assert.NotEmpty(stages);
        Assert.Equal(before, stages.Select(stage => File.ReadAllText(Path.Combine(world.Data, "Stages", stage.Name + ".json"))));
    }
}
