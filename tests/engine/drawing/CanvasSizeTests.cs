namespace Engine.Tests;

public class CanvasSizeTests
{
    sealed class Painter : IPainter
    {
        public int Widest { get; private set; }

        public Pixels Paint(string svg, int width, int height)
        {
            Widest = Math.Max(Widest, width);
            return Pixels.Clear(width, height);
        }

        public IReadOnlyList<PlacedLetter> Set(string line, Weight weight, bool evenDigits = false) => [];
        public PaintedLetter Paint(string letter, Weight weight, float size, float edge = 0) => new(Pixels.Clear(1, 1), default);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APictureIsPaintedAsLargeAsItIsSeen(bool beforeCamera)
    {
        var painter = new Painter();
        var world = new World(painter: painter) { WaitsForLoads = true };
        var camera = new SceneObject("camera") { new Camera() }.Live().Get<Camera>();
        var picture = new Image { Sprite = Sprite.Draw("size test", """<svg viewBox="0 0 100 100"></svg>""") };
        _ = new SceneObject("canvas") { new Canvas { Camera = beforeCamera ? camera : null }, new SceneObject("picture") { new Rect { Size = new(200) }, picture } }.Live();
        for (int i = 0; i < 6; i++) world.Frame(.02f);
        Assert.Equal(200, painter.Widest);
    }
}
