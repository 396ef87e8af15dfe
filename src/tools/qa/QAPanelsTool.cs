namespace Lunvik.QA;

/// <summary>The testers' panel: a tab for each tool, and one tool in sight.</summary>
public sealed class QAPanelsTool : Component
{
    /// <summary>Holds the tabs and their toggle group.</summary>
    public required SceneObject qaTabsPanel { get; init; }
    /// <summary>Makes the tab of that name.</summary>
    public required Func<string, SceneObject> qaTabsPrefab { get; init; }
    public required SceneObject qaToolsPanel { get; init; }
    public required IReadOnlyList<Template> qaTools { get; init; }
    public required Rect qaToolsContainer { get; init; }

    protected override void OnStarted()
    {
        Get<Canvas>()!.Enabled = !PictureRun.IsUnderWay;
        for (int i = 0; i < qaTools.Count; i++) AddTool(qaTools[i], isFirst: i == 0);
    }

    void AddTool(Template template, bool isFirst)
    {
        var (tool, tab) = (template.Copy(qaToolsPanel), qaTabsPrefab(template.Name));
        qaTabsPanel.Add(tab);
        var toggle = tab.Get<Toggle>()!;
        toggle.Changed += on => tool.Active = on;
        toggle.Group = qaTabsPanel.Get<ToggleGroup>();
        tool.Active = toggle.IsOn = isFirst;
    }

    public void HideQAToolsContainer() => qaToolsContainer.Object.Active = false;
}
