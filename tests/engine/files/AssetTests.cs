using System.Numerics;

namespace Engine.Tests;

public enum Taste { Sweet, Sour }

public record struct Square(int X, int Y);

public record Slice(string Label, float Weight = 2);

public abstract class Fruit : Asset
{
    public Fruit? Friend { get; set; }
}

public class Apple : Fruit
{
    public required Taste Taste { get; init; }
    public int? Worms;
    public Square[] Spots { get; init; } = [];
    public IReadOnlyList<Slice> Slices { get; init; } = [];
    public Dictionary<Taste, string> Notes { get; init; } = [];
    public Vector2 Size;
    public TimeSpan Age;
    public Template? Tree;
    int eaten;
    public int Eaten() => ++eaten;
}

public class Basket : Asset
{
    public List<Fruit> Fruits { get; init; } = [];
    public int Count;
    protected override void OnRead() => Count = Fruits.Count;
}

public sealed class AssetTests : IDisposable
{
    readonly List<string> problems = [];
    readonly Folders folders = new();

    public AssetTests()
    {
        folders.World();
        Log.Written += Note;
    }

    public void Dispose()
    {
        Log.Written -= Note;
        folders.Dispose();
    }

    void Note(LogLine line) => problems.Add(line.ToString());

    void File(string path, string text) => folders.Write("content/resources/" + path, text);

    [Template("Trees/Apple")] static SceneObject Tree() => new("tree");

    const string Red = """
        { "$type": "Apple", "taste": "Sour", "worms": 2, "spots": [[3, 4], { "x": 1, "y": 2 }], "size": [1.5, 2], "age": "1.02:00:00",
          "slices": [{ "label": "top" }, { "label": "rest", "weight": 9 }], "notes": { "Sweet": "no" }, "tree": "Trees/Apple",
          "friend": "Fruits/Green" }
        """;

    [Fact]
    public void AFileFillsAnAssetAndWhatItPointsTo()
    {
        File("Fruits/Red.json", Red);
        File("Fruits/Green.json", """{ "$type": "Apple", "taste": "Sweet", "friend": "Fruits/Red" }""");
        var red = Resources.Load<Apple>("Fruits/Red")!;
        Assert.Equal(("Red", "Fruits/Red", Taste.Sour, 2, new Vector2(1.5f, 2), new TimeSpan(26, 0, 0)), (red.Name, red.Path, red.Taste, red.Worms, red.Size, red.Age));
        Assert.Equal([new(3, 4), new(1, 2)], red.Spots);
        Assert.Equal([new("top"), new("rest", 9)], red.Slices);
        Assert.Equal("no", red.Notes[Taste.Sweet]);
        Assert.Same(Template.At("Trees/Apple"), red.Tree);
        Assert.Same(red, red.Friend!.Friend);
        Assert.Same(red, Resources.Load<Fruit>("Fruits/Red"));
        Assert.Equal(["Green", "Red"], Resources.LoadAll<Fruit>("Fruits").Select(f => f.Name));
        Assert.Empty(problems);
    }

    [Fact]
    public void ACopyIsPrivateAndKeepsWhatItPointsTo()
    {
        File("Red.json", """{ "$type": "Apple", "taste": "Sweet", "slices": [{ "label": "top" }], "notes": { "Sour": "a" } }""");
        File("Basket.json", """{ "$type": "Basket", "fruits": ["Red", { "$type": "Apple", "name": "own", "taste": "Sour" }] }""");
        var basket = Resources.Load<Basket>("Basket")!;
        var copy = basket.Copy();
        copy.Fruits.Add(copy.Fruits[0].Copy());
        ((Apple)copy.Fruits[2]).Notes[Taste.Sour] = "b";
        Assert.Equal(2, basket.Fruits.Count);
        Assert.Same(basket.Fruits[0], copy.Fruits[0]);
        Assert.NotSame(basket.Fruits[1], copy.Fruits[1]);
        Assert.Equal(("own", "a"), (copy.Fruits[1].Name, ((Apple)basket.Fruits[0]).Notes[Taste.Sour]));
    }

    [Theory]
    [InlineData("""{ "$type": "Apple", "taste": "Sweet", "wurms": 1 }""", "Bad.json, wurms: Apple has no such member")]
    [InlineData("""{ "$type": "Apple", "taste": "Salty" }""", "Bad.json, taste: \"Salty\" is no Taste (Sweet, Sour)")]
    [InlineData("""{ "$type": "Apple" }""", "Bad.json: taste is missing")]
    [InlineData("""{ "$type": "Apple", "taste": "Sweet", "slices": [{ "label": "a", "weight": "much" }] }""", "Bad.json, slices[0].weight: \"much\" is no Single")]
    [InlineData("""{ "$type": "Apple", "taste": "Sweet", "friend": "Nobody" }""", "Bad.json, friend: there is no Fruit \"Nobody\"")]
    [InlineData("""{ "$type": "Apple", "taste": "Sweet", "friend": "../../secret" }""", "Bad.json, friend: there is no Fruit \"../../secret\"")]
    [InlineData("""{ "$type": "Basket", "fruits": ["Bad"] }""", "Bad.json, fruits[0]: \"Bad\" is a Basket, not a Fruit")]
    [InlineData("""{ "$type": "Basket", "fruits": [{ "name": "x" }] }""", "Bad.json, fruits[0]: $type must say which Fruit it is")]
    [InlineData("""{ "$type": "FileStream" }""", "Bad.json: there is no kind of asset called FileStream")]
    [InlineData("""{ "$type": 3 }""", "Bad.json: there is no kind of asset called 3")]
    [InlineData("""{ "$type": "Apple", "taste": "Sweet", "notes": [1] }""", "Bad.json, notes: [1] is no Dictionary")]
    [InlineData("""{ "$type": "Basket", "fruits": null }""", "Bad.json: nothing can be made of it: Object reference not set to an instance of an object.")]
    [InlineData("[1]", "Bad.json: expected an object in braces, not [1]")]
    [InlineData("""{ "$type": "Apple", "taste": "Sweet", "tree": {} }""", "Bad.json, tree: {} is no Template")]
    [InlineData("""{ "$type": "Apple", "taste": "Sweet", "notes": { "Salty": "no" }, "worms": "two" }""",
        "Bad.json, notes.Salty: \"Salty\" is no Taste (Sweet, Sour)", "Bad.json, worms: \"two\" is no Int32")]
    public void WhatIsWrongIsReportedOnceWithItsPlace(string json, params string[] expected)
    {
        File("Bad.json", json);
        for (int i = 0; i < 2; i++) Resources.Load<Asset>("Bad");
        Assert.Equal(expected, problems);
    }

    [Fact]
    public void WhatIsMissingOrOfAnotherTypeIsNull()
    {
        File("Red.json", Red);
        File("Words.txt", "apple pear");
        Assert.Null(Resources.Load<Basket>("Red"));
        Assert.Null(Resources.Load<Apple>("Blue"));
        Assert.Null(Resources.Load<string>("../Words"));
        Assert.Equal("apple pear", Resources.Load<string>("Words"));
    }
}
