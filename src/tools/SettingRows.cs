/*
 * Builds labelled rows for setting numbers and switches, and groups five such settings into one
 * block of help for the player. HelpRows makes its controls when it is constructed, and Build lays
 * out those same objects. Its properties look up the component inside each control, so a page can
 * show the block and hand the fields on to whatever reads them.
 */
using static Engine.Plain;

namespace Tools;

/// <summary>Lines with something to set, as the pages of the workshop have them.</summary>
static class SettingRows
{
    public const float Width = 528, Height = 40;

    public static SceneObject Line(string words, params ReadOnlySpan<SceneObject> controls) =>
        Kit.Box(words, Width, Height, Words(words, 23).Hold(Anchor.Left, 4), Kit.Row(8, controls).Hold(Anchor.Right));

    public static SceneObject Number(string value = "0", float width = 76)
    {
        var field = Field(value, width, Height);
        // Each letter is tested on its own, so "-" passes at any place and "5-" can be typed. Six
        // characters reach from -99999 to 999999.
        field.Get<TextField>()!.Allows = static letter => char.IsAsciiDigit(letter) || letter == '-';
        field.Get<TextField>()!.MaxLength = 6;
        return field;
    }
}

/// <summary>When and how a stage helps a player who falls behind.</summary>
sealed class HelpRows
{
    readonly SceneObject threshold = SettingRows.Number(), delay = SettingRows.Number(), least = SettingRows.Number(),
        missing = Toggle("More of the colour that is missing", SettingRows.Width, SettingRows.Height), pairs = Toggle("Fruit comes in pairs", SettingRows.Width, SettingRows.Height);

    public TextField Threshold => threshold.Get<TextField>()!;
    public TextField Delay => delay.Get<TextField>()!;
    public TextField Least => least.Get<TextField>()!;
    public Toggle Missing => missing.Get<Toggle>()!;
    public Toggle Pairs => pairs.Get<Toggle>()!;

    public SceneObject Build() => Kit.Column(8,
        SettingRows.Line("Moves left when help can come", threshold), SettingRows.Line("for who is behind by more moves than", delay),
        missing, SettingRows.Line("Least chance of that colour, %", least), pairs);
}
