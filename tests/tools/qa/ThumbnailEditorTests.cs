using Lunvik.House;
using Lunvik.QA;

namespace Tools.Tests.QA;

public class ThumbnailEditorTests
{
    [Theory]
    [InlineData("""{ "$type": "A", "b": [1] }""", """{ "$type": "A", "b": [1], "thumbnailConfig": { "position": [1, -57.5, 0], "rotation": [0, 28, 0], "scale": 1.73 } }""")]
    [InlineData("{\n  \"$type\": \"A\", \"thumbnailConfig\": { \"scale\": 3 },\n  \"b\": 1\n}\n",
        "{\n  \"$type\": \"A\",\n  \"b\": 1, \"thumbnailConfig\": { \"position\": [1, -57.5, 0], \"rotation\": [0, 28, 0], \"scale\": 1.73 }\n}\n")]
    public void A_placement_changes_nothing_else_in_its_file(string before, string after)
    {
        var placed = new DecorationThumbnailConfig { Position = new(1, -57.5f, 0), Rotation = new(0, 28, 0), Scale = 1.73f };
        Assert.Equal(after, ThumbnailSerializerUtil.With(before, placed));
        Assert.Equal(after, ThumbnailSerializerUtil.With(after, placed));
        Assert.DoesNotContain("thumbnailConfig", ThumbnailSerializerUtil.With(after, null));
    }

    [Fact]
    public void A_number_is_pulled_or_written()
    {
        using var game = new TestedGame();
        var up = game.OpenTools("Thumbnails").Below("Up");
        var (slider, field) = (up.GetInChildren<Slider>()!, up.GetInChildren<TextField>()!);
        slider.Value = -57.25f;
        Assert.Equal("-57.25", field.Value);
        foreach (string typed in new[] { "1", "1.", "1.5", "1.5x" }) field.Value = typed;
        Assert.Equal((1.5f, "1.5x"), (slider.Value, field.Value));
    }
}
