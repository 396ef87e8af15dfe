/*
 * Checks how skins from JSON files reach images, texts and templates on objects. The constructor
 * writes the content, makes the world and then collects warnings; a test brings an object to life
 * and reads what its skin component has set. Which skin counts depends on the groups that are on
 * and on priorities, so switching a group changes objects that are already there.
 */
using ZKQuorl;

namespace Framework.Tests;

public sealed class SkinTests : IDisposable
{
    /// <summary>
    /// The Default group counts without being switched on, while HardLevel has to be activated.
    /// Wrong holds an entry without an id, to see that it is reported and doesn't spoil the other
    /// files.
    /// </summary>
    readonly ContentFolders folders = new(
        ("resources/Skins/Base.json", """
            { "$type": "SkinConfig", "skinGroup": "Default", "priority": 5,
              "imageSkins": [{ "skinnableId": "play", "color": "#0f0", "priority": 0 }, { "skinnableId": "play", "color": "#00f", "priority": 5 }],
              "textSkins": [{ "skinnableId": "title", "localeKey": "hello" }],
              "prefabSkins": [{ "skinnableId": "frame", "prefab": "Skins/Frame" }] }
            """),
        ("resources/Skins/Hard.json", """
            { "$type": "SkinConfig", "skinGroup": "HardLevel",
              "imageSkins": [{ "skinnableId": "play", "color": "#f00", "priority": 9 }, { "skinnableId": "stop", "color": "#f00" }] }
            """),
        ("resources/Skins/Wrong.json", """{ "$type": "SkinConfig", "skinGroup": "Wrong", "imageSkins": [{ "color": "#fff" }] }"""),
        ("text/terms.csv", "term,English (en)\nhello,Hello!\n"));

    readonly List<string> log = [];

    public SkinTests()
    {
        // Made for its effect: it becomes World.Current, which the last test uses to run a frame.
        folders.World();
        Log.Written += Note;
    }

    public void Dispose()
    {
        Log.Written -= Note;
        folders.Dispose();
    }

    /// <summary>
    /// The prefix is cut out so that the tests can compare the bare messages.
    /// </summary>
    void Note(LogLine line) { if (line.Level > LogLevel.Info) log.Add(line.Text.Replace("ZKLogs:", "")); }

    [Template("Skins/Frame")] static SceneObject Frame() => new("frame");

    [Fact]
    public void The_highest_priority_of_the_groups_that_are_on_counts()
    {
        var play = new SceneObject("play") { new Image(), new SkinnableImage { skinnableId = "play" } }.Live().Get<Image>()!;
        // Base has two entries for play, and blue with 5 beats green with 0. HardLevel's red has 9
        // and wins while that group is on; then blue comes back.
        Assert.Equal("#0000ff", play.Colour.ToString());
        SkinManager.instance.ActivateSkinGroup("HardLevel");
        Assert.Equal("#ff0000", play.Colour.ToString());
        SkinManager.instance.DeactivateSkinGroup("HardLevel");
        Assert.Equal("#0000ff", play.Colour.ToString());
        // The entry for stop exists, but in HardLevel alone, which is off again by now.
        Assert.Null(SkinManager.GetImageSkin("stop"));
        SkinManager.instance.ActivateSkinGroup("Nobody");
        // The whole log is compared, in order: the double id and the entry without an id were met
        // while the skins were read, before the unknown group was asked for.
        Assert.Equal(
        [
            "SkinManager: two or more entries have the same id: play, selecting the one with higher priority",
            "SkinManager: SkinConfig validation error Wrong: missing skinnableId",
            "[SkinManager]: Trying to activate invalid skinGroup",
        ], log);
    }

    [Fact]
    public void A_text_shows_its_key_or_what_it_means()
    {
        var plain = new SceneObject("plain") { new Text(), new SkinnableText { skinnableId = "title" } }.Live();
        var localised = new SceneObject("localised") { new Text(), new LocalisedText(), new SkinnableLocalizedText { skinnableId = "title" } }.Live();
        // Both texts get the key "hello" from the same skin. The second looks it up among the
        // terms and shows the English text.
        Assert.Equal(("hello", "Hello!"), (plain.Get<Text>()!.Value, localised.Get<Text>()!.Value));
    }

    [Fact]
    public void A_template_hangs_there_once()
    {
        var holder = new SceneObject("holder") { new SkinnablePrefab { skinnableId = "frame" } }.Live();
        // Skins are put on when an object goes live, so this is the second time, and it must not
        // leave a second child. The frame lets a child that was replaced disappear before the
        // count.
        holder.Get<SkinnablePrefab>()!.ApplySkins();
        World.Current.Frame(.02f);
        // The first five letters are compared without regard to case, so whatever a copy's name
        // has after them doesn't matter.
        Assert.Equal("frame", Assert.Single(holder.Children).Name[..5], ignoreCase: true);
    }
}
