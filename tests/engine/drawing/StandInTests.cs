namespace Engine.Tests.Drawing;

public sealed class StandInTests : IDisposable
{
    readonly List<string> problems = [];
    readonly Folders folders = new();

    public StandInTests() => Log.Written += Note;

    public void Dispose()
    {
        Log.Written -= Note;
        folders.Dispose();
    }

    void Note(LogLine line) => problems.Add(line.ToString());

    [Theory]
    [InlineData("none", "", "content/art/none.svg")]
    [InlineData("pear", "<svg>", "viewBox")]
    [InlineData("pear", """<svg viewBox="0 0 0 0"></svg>""", "viewBox")]
    [InlineData("pear#leaf", """<svg viewBox="0 0 9 9"><g id="leaf"></svg>""", "Line 1, position")]
    [InlineData("pear+stripes", """<svg viewBox="0 0 9 9"><g id="skin"/></svg>""", "</svg>")]
    public void ABrokenDrawingIsNamedOnceAndSomethingStandsInForIt(string path, string svg, string reason)
    {
        folders.Write("content/art/shared.svg", "<svg><defs></defs></svg>");
        folders.Write("content/art/pear.svg", svg);
        folders.Write("content/art/stripes.svg", "<svg>");
        folders.World();
        for (int i = 0; i < 2; i++) Assert.Equal(new(128), Sprite.At(path).Size);
        var problem = Assert.Single(problems);
        Assert.Contains($"The drawing {path} can't be shown", problem);
        Assert.Contains(reason, problem);
    }
}
