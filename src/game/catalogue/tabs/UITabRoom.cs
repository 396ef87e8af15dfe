using Lunvik.House;

namespace Lunvik.General.Collection;

/// <summary>The tab of a room, at the left edge of a panel: the chosen one opens into the paper.</summary>
public sealed class UITabRoom : UITabButton, IListingItem<RoomConfig>
{
    public const float Width = 158, Height = 138, Apart = 6;

    public required Image[] Icons { get; init; }

    /// <summary>The number of the room's complete sets whose reward waits. Once the room is chosen, the sets show it themselves.</summary>
    public required SceneObject Gifts { get; init; }

    public RoomConfig RoomConfig { get; private set; } = null!;

    public void Init(RoomConfig data)
    {
        RoomConfig = data;
        Object.Name = data.PrefabName;
        SetButtonInteractable(true);
        foreach (var icon in Icons) icon.Sprite = data.CatalogIcon;
    }

    [Template("Catalogue/Room")]
    static SceneObject Build()
    {
        var (chosen, other) = (Look("ui/tab-on", 38), Look("ui/tab", 26));
        var gifts = Kit.Badge("").Round(34, 32);
        // The tab of a room that isn't chosen is cut off at the panel's edge.
        var behind = new SceneObject("Other") { Rect.Filling(0, -10, -6, -10), new Mask(), new SceneObject("Room") { Rect.Filling(12, 10, 0, 10), other }, gifts };
        // The chosen tab's paper runs into that of the panel.
        var paper = new SceneObject("Paper")
        {
            new Rect { AnchorMin = Anchor.LowerRight, AnchorMax = Anchor.UpperRight, OffsetMin = new(30, 32), OffsetMax = new(96, -23) },
            new Image("ui/tab-paper") { TakesTouches = false },
        };
        var front = new SceneObject("Chosen") { Rect.Filling(), chosen, paper };
        return Kit.Box("Tab", Width, Height, behind, front).With(_ => new Button { Colours = ControlColours.None }).With(_ => new DefaultSFXButton())
            .With(t => new UITabRoom { Button = t.Get<Button>()!, ActiveState = front, NonActiveState = behind, Icons = [chosen.Image("Icon"), other.Image("Icon")], Gifts = gifts });
    }

    static SceneObject Look(string drawing, float beyond)
    {
        var icon = new SceneObject("Icon") { new Rect { AnchorMin = new(.1f, .2f), AnchorMax = new(.76f, .8f), SizeDelta = default }, new Image { KeepsShape = true, TakesTouches = false } };
        return new SceneObject("Look") { Rect.Filling(0, 0, -beyond, 0), new Image(drawing) { Edges = .9f }, icon };
    }
}
