namespace Content.Tests;

public class SoundTests
{
    [Fact]
    public void EverySoundOfTheGameIsWithinItsBounds()
    {
        var recipes = new World().Content.Files("sounds", "", ".txt").Select(name => SoundRecipe.Load(World.Current.Content.File("sounds", name + ".txt")!)).ToList();
        Assert.NotEmpty(recipes);
        var takes = from recipe in recipes from take in Enumerable.Range(0, recipe.Takes) select (recipe, take);
        var faults = takes.AsParallel().SelectMany(t => Hearing.Faults(t.recipe, Studio.Render(t.recipe, t.take)).Select(f => $"{t.recipe.Name}, take {t.take}: {f}"));
        Assert.Empty(faults);
    }
}
