/*
 * Builds the two things that open over the rest, the list of stages and the question with its two
 * answers. The list is shown and hidden by the toggle that is passed in, and its rows are made by
 * StageRow. The question is there from the start, but transparent and closed to touches, and its
 * ConfirmationPopup gets the texts, the buttons and the controller of its visibility.
 */
using static Engine.Plain;

namespace Tools.Editor;

// What opens over the rest: the list of stages, and questions.
static partial class StageEditorScene
{
    static SceneObject LoadPanel(Toggle opener)
    {
        // The list ends at 66 + 752 = 818, just above the chosen stage's name at 828 and the
        // buttons at 870.
        var (search, list) = (Field("", Inside, 44, "Search"), List(Inside, High - 240, 4));
        var (selected, load) = (Words("", 22, width: Inside), Button("Open", 160, colour: Green).Named("Open"));
        var panel = Flat("LoadPanel", Right, High, "#2a1c62", 16).Hold(Anchor.UpperRight, -Edge, -Top)
            .With(search.At(12, 12), list.At(12, 66), selected.At(12, High - 164), load.At(12, High - 122), Button("Write all to files", 250).At(Right - 262, High - 122));
        // Set by hand, because the handler below hears only of later changes.
        panel.Active = false;
        opener.Changed += on => panel.Active = on;
        return panel.With(_ => new StageLoadPanel
        {
            ScrollContent = list.Below("Content"), SearchInput = search.Get<TextField>()!, ListItemPrefab = StageRow, SelectedStageLabel = selected.Get<Text>()!,
            LoadButton = load.Get<Button>()!, StageLoadToggle = opener,
        });
    }

    static SceneObject StageRow(string name)
    {
        var lit = Flat("Lit", Inside, Row, Chosen, 10).Hold(Anchor.Middle);
        lit.Get<Image>()!.TakesTouches = false;
        return Flat(name, Inside, Row, Plain.Key, 10).With(lit, Words(name, 22).Hold(Anchor.Left, 14)).With(_ => new Button { Colours = TileBrush.Lit });
    }

    static SceneObject Question()
    {
        var (title, content) = (Words("", 40, weight: Weight.Display), Words("", 26, Pale, width: 700));
        var (yes, no) = (Button("Yes", 180, 60, Green), Button("No", 180, 60));
        // Enter presses Yes. Escape reaches the other answer through StageEditorExit, which calls
        // OnCancelClick.
        yes.With(b => new HotkeyListener { Button = b.Get<Button>()!, Key = Engine.Key.Enter });
        // The dark image fills the whole screen, so while the question is invisible it must not
        // block touches, or nothing beneath could be pressed.
        return new SceneObject("Question")
        {
            Rect.Filling(), new Image { Colour = "#0c0628b0" }, new CanvasGroup { Alpha = 0, Interactable = false, BlocksTouches = false }, new EnableCanvasGroup(),
            Panel(780, 280, title.Hold(Anchor.UpperLeft, 40, -34), content.Hold(Anchor.UpperLeft, 40, -104), Kit.Row(20, no, yes).Hold(Anchor.LowerRight, -36, 34)).Hold(Anchor.Middle),
        }.With(q => new ConfirmationPopup
        {
            Title = title.Get<Text>()!, Content = content.Get<Text>()!, ConfirmationButton = yes.Get<Button>()!, CancelButton = no.Get<Button>()!, CanvasGroupController = q.Get<EnableCanvasGroup>()!,
        });
    }
}
