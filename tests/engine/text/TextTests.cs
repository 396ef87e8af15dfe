namespace Engine.Tests.Texts;

public class TextTests
{
    readonly World world = new();
    readonly SceneObject canvas = new SceneObject("Canvas") { new Canvas() }.Live();

    // Every letter is half as wide as it is high.
    Text Make(string value, float width, float height, Action<Text>? set = null)
    {
        var text = new Text(value) { Size = 20, LineHeight = 1 };
        set?.Invoke(text);
        canvas.Add(new SceneObject("Text") { Rect.At(Anchor.Middle, 0, 0, width, height), text });
        return text;
    }

    [Fact]
    public void Lines_break_between_words_and_come_out_about_equally_long()
    {
        var text = Make("one two three four", 140, 100);
        Assert.Equal(new Area(-50, -20, 100, 40), text.Bounds);
        Assert.Equal(new Area(-35, 0, 10, 20), text.BoundsOf(0));
        // "three" begins the second line.
        Assert.Equal(new Area(-50, -20, 10, 20), text.BoundsOf(8));
        text.Align = Anchor.UpperRight;
        Assert.Equal(new Area(-30, 10, 100, 40), text.Bounds);
        text.Wraps = false;
        Assert.Equal(180, text.Bounds.Width);
    }

    [Theory]
    [InlineData("Now. It was here once", 5)]
    [InlineData("If so, we will go there", 7)]
    [InlineData("If so, go there. Now we sit", 17)]
    // The second line would be too long, or the first one lost.
    [InlineData("Now. It was here once upon a time", 17)]
    [InlineData("No. It was here once", 12)]
    [InlineData("No. It\nwas here", 7)]
    public void Lines_end_with_a_sentence_or_a_comma_where_they_can(string value, int second)
    {
        var text = Make(value, 180, 100);
        Assert.True(text.BoundsOf(second).Y < text.BoundsOf(second - 2).Y);
    }

    [Theory]
    [InlineData("12345678", 1, 5, 20)]
    [InlineData("12345678", .75f, 6, 15)]
    [InlineData("123456", .75f, 6, 16.31f)]
    [InlineData("12 45 78", 1, 8, 20)]
    [InlineData("12 45 78 01 34", 1, 11, 20)]
    // What was written on another system breaks there, too, and shows no strange letter.
    [InlineData("12\r\n45 78", 1, 8, 20)]
    public void It_shrinks_so_far_and_tells_how_many_letters_fit(string value, float smallest, int fit, float size)
    {
        var text = Make(value, 50, 45, t => t.Smallest = smallest);
        Assert.Equal(fit, text.LettersThatFit);
        Assert.Equal(size, text.ShownSize, .05f);
    }

    [Fact]
    public void Marks_change_colour_and_weight_and_take_no_room()
    {
        var graphics = new NoGraphics { Remembers = true };
        var painter = new Painter();
        var world = new World(graphics: graphics, painter: painter) { WaitsForLoads = true };
        var text = new Text("a<color=#ff0000>b<b>c</b></color> <3 <i>") { Weight = Weight.Text, Colour = "#00ff00" };
        new SceneObject("Canvas") { new Canvas(), new SceneObject("Text") { Rect.Filling(), text } }.Live();
        world.Frame(.02f);
        Assert.Equal("a bc <3 <i>", text.Plain.Insert(1, " "));
        Assert.Equal(["Text a", "Text b", "Display c", "Text  <3 <i>"], painter.Runs);
        Assert.Equal([0xff00ff00, 0xff0000ff, 0xff00ff00], graphics.Vertices.Chunk(4).Select(q => q[0].Tint).Where(t => t != 0xff5c1e2a).Aggregate(new List<uint>(), (l, t) => { if (l.Count == 0 || l[^1] != t) l.Add(t); return l; }));
    }

    sealed class Painter : IPainter
    {
        readonly NoPainter none = new();

        public List<string> Runs { get; } = [];
        public Pixels Paint(string svg, int width, int height) => none.Paint(svg, width, height);
        public PaintedLetter Paint(string letter, Weight weight, float size, float edge = 0) => none.Paint(letter, weight, size, edge);

        public IReadOnlyList<PlacedLetter> Set(string line, Weight weight, bool evenDigits = false)
        {
            Runs.Add($"{weight} {line}");
            return none.Set(line, weight, evenDigits);
        }
    }

    [Fact]
    public void A_layout_follows_the_text()
    {
        var text = new Text("four") { Size = 20, LineHeight = 1 };
        var column = new SceneObject("Column") { new Column { Hugs = true }, new SceneObject("Text") { text } };
        canvas.Add(column);
        world.Frame(.02f);
        Assert.Equal(new(40, 20), column.Rect.Size);
        text.Value = "four\nand four";
        world.Frame(.02f);
        Assert.Equal(new(80, 40), column.Rect.Size);
    }
}
