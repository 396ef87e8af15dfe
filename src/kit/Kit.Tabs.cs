namespace Engine;

public static partial class Kit
{
    /// <summary>Tabs at the left edge of a panel: the chosen one opens into the paper, the others stand behind it.</summary>
    /// <param name="top">How far below the panel's upper edge the first one begins.</param>
    public static SceneObject Tabbed(SceneObject panel, float top, params ReadOnlySpan<(string Icon, string Term)> tabs) =>
        Tabbed(panel, top, 208, 206, tabs);

    public static SceneObject Tabbed(SceneObject panel, float top, float width, float height, params ReadOnlySpan<(string Icon, string Term)> tabs) =>
        Tabbed(panel, tabs, (tab, i, chosen) => Tab(tab.Icon, tab.Term, width + (chosen ? 38 : 26), height, chosen).At(chosen ? -width : 12 - width, top + i * (height + 16)));

    /// <summary>Tabs on the upper edge, for an upright window.</summary>
    public static SceneObject TabbedAbove(SceneObject panel, float left, float width, float height, params ReadOnlySpan<(string Icon, string Term)> tabs) =>
        Tabbed(panel, tabs, (tab, i, chosen) => TabAbove(tab.Icon, tab.Term, width, height + (chosen ? 38 : 26), chosen).At(left + i * (width + 16), chosen ? -height : 12 - height));

    static SceneObject Tabbed(SceneObject panel, ReadOnlySpan<(string Icon, string Term)> tabs, Func<(string Icon, string Term), int, bool, SceneObject> build)
    {
        var box = Box("Tabbed", panel.Rect.Width, panel.Rect.Height);
        var (behind, before) = (new SceneObject("Tabs") { Rect.Filling() }, new SceneObject("Chosen") { Rect.Filling() });
        var group = new ToggleGroup();
        behind.Add(group);
        var toggles = new Toggle[tabs.Length];
        for (int i = 0; i < tabs.Length; i++)
        {
            var chosen = build(tabs[i], i, true);
            var toggle = toggles[i] = new() { Group = group, Mark = chosen, IsOn = i == 0, Colours = ControlColours.None };
            behind.Add(build(tabs[i], i, false).With(_ => toggle).With(_ => new DefaultSFXToggle()));
            before.Add(chosen);
        }
        return box.With(behind, panel.Hold(Anchor.Middle), before).With(_ => new TabBar { Tabs = toggles });
    }

    static SceneObject TabAbove(string icon, string term, float width, float height, bool chosen)
    {
        const float Sign = 84, Letters = 40;
        var sheet = Sheet(height, width, chosen).Turned(-90).Hold(Anchor.Middle);
        return Box("Tab", width, height, sheet, Row(8, Picture(icon, Sign), (chosen ? Label(term, Letters) : Title(term, Letters)).Fitting(width - Sign - 68)).Hold(Anchor.Top, 0, -30));
    }

    static SceneObject Tab(string icon, string term, float width, float height, bool chosen)
    {
        float room = width - 38, sign = height * (term == "" ? .6f : .5f);
        var tab = Sheet(width, height, chosen);
        tab.Add(Picture(icon, sign).Hold(Anchor.Top, -9, -height * (term == "" ? .17f : .12f)));
        if (term == "") return tab;
        var word = chosen ? Label(term, 36) : Title(term, 36);
        return tab.With(Fitted(word, 30, height * .66f, 12 + width - room, height * .1f));
    }

    /// <summary>Opens to the right.</summary>
    static SceneObject Sheet(float width, float height, bool chosen)
    {
        var sheet = Shape("Tab", Sprite.At(chosen ? "ui/tab-on" : "ui/tab"), width, height, .9f, touches: !chosen);
        // The panel's edge ends where the paper of the tab goes over into that of the panel.
        return chosen ? sheet.With(Shape("Paper", Shapes.Fading("#fff7e8"), 66, height - 55, touches: false).At(width - 8, 23)) : sheet;
    }
}

/// <summary>Which of a panel's tabs is chosen.</summary>
public sealed class TabBar : Component
{
    public required Toggle[] Tabs { get; init; }

    public int Chosen
    {
        get => Array.FindIndex(Tabs, static t => t.IsOn);
        set => Tabs[value].IsOn = true;
    }
}
