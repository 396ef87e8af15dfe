namespace Lunvik.QA;

/// <summary>Lets a tester choose any of several things, or all of them at once.</summary>
public sealed class ToggleList : Component
{
    public const string ALL_ELEMENTS_FORMAT = "All {0}s";

    public delegate string NameForObject(object element);

    /// <summary>How a thing is called in the list. The tool sets this before it fills the list.</summary>
    public NameForObject GetElementName { get; set; } = static element => element.ToString()!;
    public string ElementTypeName { get; init; } = "";
    public required Rect LayoutTransform { get; init; }
    public required ToggleElement AllElementsToggle { get; init; }
    public required Template ElementPrefab { get; init; }
    public List<ToggleElement> ListElements { get; private set; } = [];

    public void Init<T>(IReadOnlyList<T> elements) where T : notnull
    {
        ListElements = [];
        foreach (var element in elements)
        {
            var row = ZKApp.InstanceManager.InstantiateAs<ToggleElement>(ElementPrefab, LayoutTransform.Object)!;
            row.Object.ToFront();
            row.data = element;
            row.Object.Name = row.text.Value = GetElementName(element);
            ListElements.Add(row);
        }
    }

    /// <summary>The list is read step by step: what the tester changes meanwhile counts for all that comes after.</summary>
    public IEnumerable<T> GetSelectedItems<T>() => ListElements.Where(static row => row.Toggle.IsOn).Select(static row => (T)row.data!);

    public void SwitchAllToggles(bool on)
    {
        foreach (var row in ListElements) row.Toggle.IsOn = on;
    }

    protected override void OnStarted()
    {
        AllElementsToggle.Toggle.Changed += SwitchAllToggles;
        AllElementsToggle.Object.Name = AllElementsToggle.text.Value = string.Format(ALL_ELEMENTS_FORMAT, ElementTypeName);
        if (AllElementsToggle.Toggle.IsOn) SwitchAllToggles(true);
    }
}

/// <summary>One thing to choose.</summary>
public sealed class ToggleElement : Component
{
    public required Toggle Toggle { get; init; }
    public required Text text { get; init; }

    /// <summary>What the row stands for.</summary>
    public object? data { get; set; }
}
