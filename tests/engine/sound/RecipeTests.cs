namespace Engine.Tests;

public class RecipeTests
{
    [Theory]
    [InlineData("", "nothing sounds here")]
    [InlineData("mallet pitch H4", "x.txt:1: 'H4' should be a note such as C5, or 20 to 15000 Hz")]
    [InlineData("group match\nmallot", "x.txt:2: 'mallot' is neither a setting nor an instrument")]
    [InlineData("tempo 90\npart tune flute\nsection a\nharmony | C | Xm |", "x.txt:4: 'Xm' should be a chord")]
    [InlineData("tempo 90\npart tune flute\nplay a", "x.txt:3: no section 'a' above this line")]
    public void AMistakeIsNamedWithItsLine(string text, string message) =>
        Assert.Contains(message, Assert.Throws<RecipeError>(() => SoundRecipe.Read("x", text, "x.txt")).Message);
}
