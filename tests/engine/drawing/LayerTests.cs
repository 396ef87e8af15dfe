namespace Engine.Tests;

public class LayerTests
{
    sealed class Painter : IPainter
    {
        public string Painted { get; private set; } = "";

        public Pixels Paint(string svg, int width, int height)
        {
            Painted = svg;
            return Pixels.Clear(width, height);
        }

        public IReadOnlyList<PlacedLetter> Set(string line, Weight weight, bool evenDigits = false) => [];
        public PaintedLetter Paint(string letter, Weight weight, float size, float edge = 0) => new(Pixels.Clear(1, 1), default);
    }

    [Theory]
    [InlineData("", "ring swirl gloss")]
    [InlineData("#swirl", "swirl")]
    [InlineData("#..swirl", "ring")]
    [InlineData("#swirl..", "swirl gloss")]
    [InlineData("#ring..gloss", "ring swirl")]
    // Its stand-in shows that something is wrong.
    [InlineData("#nothing", "")]
    public void SomeLayersOfADrawingAreShownAlone(string layers, string painted)
    {
        var painter = new Painter();
        var world = new World(painter: painter) { WaitsForLoads = true };
        _ = new SceneObject("camera") { new Camera() }.Live();
        _ = new SceneObject("portal") { new SpriteRenderer { Sprite = Sprite.At("board/portal" + layers) } }.Live();
        for (int i = 0; i < 3; i++) world.Frame(.02f);
        Assert.Equal(painted, string.Join(' ', new[] { "ring", "swirl", "gloss" }.Where(id => painter.Painted.Contains($"id=\"{id}\""))));
        Assert.NotEqual("", painter.Painted);
    }
}
