using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using System.Runtime.CompilerServices;
using Framework.Tests;
using Lunvik.Persistence;
using Lunvik.QA;
using ZKQuorl;
using ZKQuorl.Flow;
using ZKQuorl.Services;

namespace Tools.Tests;

/// <summary>The whole game without a window, in a tester's hands. What the tester adds to the content stays out of ours.</summary>
sealed class TestedGame : IDisposable
{
    const float Frame = 1 / 30f;

    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();

    // What is marked in a project is known once it's loaded.
    static TestedGame()
    {
        foreach (var project in new[] { typeof(World), typeof(ZKApp), typeof(ZKQuorl.Ads.IAds), typeof(Match3Base.StageConfig), typeof(Lunvik.Start.GameInitialization), typeof(QAToolsController) })
            RuntimeHelpers.RunModuleConstructor(project.Module.ModuleHandle);
    }

    public TestedGame()
    {
        var content = folder.CreateSubdirectory("content");
        foreach (string part in Directory.GetDirectories(ContentFolder.Find().Root).Where(static f => Path.GetFileName(f) != "SAVES"))
            Directory.CreateSymbolicLink(Path.Combine(content.FullName, Path.GetFileName(part)), part);
        File.WriteAllText(Path.Combine(content.FullName, "savesManifest.json"), "[]");
        Open();
    }

    public World World { get; private set; }
    public string Content => World.Content.Root;

    public static ZKMachina Flow => ZKMachina.Instance;
    public static int Coins => GameStatus.Instance.CreditsSystem.GetCreditAmount(ZKCreditType.SC);

    [MemberNotNull(nameof(World))]
    void Open()
    {
        World = new() { Data = folder.CreateSubdirectory("data").FullName, Content = new(Path.Combine(folder.FullName, "content")), WaitsForLoads = true };
        Settings.Set("tools", "on");
        Random.Seed(4);
        Scenes.Load("Start");
        Rest();
    }

    /// <summary>The tester closes the game and comes back.</summary>
    public void Restart()
    {
        World.Quit();
        Open();
    }

    /// <summary>Opens the tools of a house over whatever is there: to build a house takes its time.</summary>
    public SceneObject OpenTools(string tab)
    {
        var panel = Scenes.Find<QAPanelsTool>() ?? Template.At("QATools/HouseScene")!.Copy().Get<QAPanelsTool>()!;
        World.Frame(Frame);
        if (!panel.qaToolsContainer.Object.Active) Press(panel.Object.Below("QA"));
        Press(panel.qaTabsPanel.Below(tab));
        return panel.qaToolsPanel.Below(tab + "(Clone)");
    }

    public void Press(SceneObject what)
    {
        Layout.Now();
        var at = what.GetInParents<Canvas>()!.ToScreen(Vector3.Transform(new(what.Rect.Area.Centre, 0), what.Matrix));
        World.Frame(Frame, [new(InputKind.Down, at), new(InputKind.Up, at)]);
        World.Frame(Frame);
    }

    public void Rest()
    {
        World.Frame(Frame);
        World.Until(static () => ZKApp.IsInitialized && Flow.IsIdle && Flow.GetCurrentState() is not (ZKMachinaStates.INIT or ZKMachinaStates.DLC_LOADER), Frame);
    }

    public void Dispose()
    {
        World.Quit();
        foreach (var database in Scenes.All<ZKDatabase>(inactive: true)) database.Dispose();
        folder.Delete(true);
    }
}
