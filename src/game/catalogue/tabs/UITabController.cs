using System.Runtime.CompilerServices;

namespace Lunvik.General.Collection;

/// <summary>Tabs, and the things that show only while theirs is chosen.</summary>
public abstract class UITabController<T> : Component where T : Component
{
    readonly Dictionary<UITabButton, List<T>> itemsByTab = [];
    int currentTabIndex = -1;

    public List<UITabButton> Tabs { get; } = [];

    /// <summary>None when no tab is chosen.</summary>
    public UITabButton? SelectedTab => Tabs.ElementAtOrDefault(currentTabIndex);

    public void AddTab(UITabButton tab)
    {
        if (!itemsByTab.TryAdd(tab, []))
        {
            Log.Warning("[UITabController:AddTab()] -> Already contains this tab.");
            return;
        }
        Tabs.Add(tab);
        tab.OnClick += OnTabButtonClick;
    }

    public void RemoveTab(UITabButton tab)
    {
        if (!itemsByTab.Remove(tab))
        {
            Log.Warning("[UITabController:RemoveTab()] -> Does not contains this tab.");
            return;
        }
        Tabs.Remove(tab);
        tab.OnClick -= OnTabButtonClick;
    }

    public void AddItemsToTab(UITabButton tab, IEnumerable<T> items) => Find(tab)?.AddRange(items);
    public List<T>? GetItems(UITabButton tab) => Find(tab);

    List<T>? Find(UITabButton tab, [CallerMemberName] string asker = "")
    {
        if (itemsByTab.TryGetValue(tab, out var items)) return items;
        Log.Error($"[UITabController:{asker}()] -> Does not contains the tab {tab.Object.Name}");
        return null;
    }

    /// <summary>An index below 0 chooses no tab.</summary>
    public void SelectTab(int index)
    {
        if (index >= Tabs.Count) return;
        currentTabIndex = index;
        UpdateTab();
    }

    protected virtual void OnTabButtonClick(UITabButton tab) => SelectTab(Tabs.IndexOf(tab));

    protected virtual void UpdateTab()
    {
        foreach (var (i, tab) in Tabs.Index())
        {
            tab.SetToggleActive(i == currentTabIndex);
            foreach (var item in itemsByTab[tab]) item.Object.Active = i == currentTabIndex;
        }
    }

    protected override void OnDestroyed() => Tabs.ForEach(t => t.OnClick -= OnTabButtonClick);
}

/// <summary>One tab, with a look for each of its states.</summary>
public class UITabButton : Component
{
    public required Button Button { get; init; }
    public required SceneObject ActiveState { get; init; }
    public required SceneObject NonActiveState { get; init; }

    public event Action<UITabButton>? OnClick;

    protected override void OnCreated() => Button.Clicked += () => OnClick?.Invoke(this);

    public void SetToggleActive(bool active) => (ActiveState.Active, NonActiveState.Active) = (active, !active);
    public void SetButtonInteractable(bool interactable) => Button.Interactable = interactable;
}
