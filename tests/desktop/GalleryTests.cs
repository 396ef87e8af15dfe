using System.Reflection;
using SkiaSharp;

namespace Desktop.Tests;

/// <summary>
/// Compares the gallery with pictures that somebody has looked at. Each of their pixels is the mean of 4 x 4 drawn ones:
/// what another machine smooths differently hardly changes it, a word that moved by a pixel does.
/// </summary>
public class GalleryTests
{
    const int Block = 4, Tolerance = 12;

    static readonly string[] pages = ["Widgets", "Letters", "Pieces", "Before a level", "Leaving", "Settings", "Shop", "Banner", "Reward", "A furnished house"];

    [DrawnFact]
    public void The_gallery_looks_as_it_did_when_somebody_last_looked()
    {
        string kept = Path.Combine(ContentFolder.Find().Root, "..", "tests", "desktop", "gallery"), changed = Path.Combine(AppContext.BaseDirectory, "changed");
        using var unseen = new Unseen(640, 360);
        Assembly.Load("Game");
        Scenes.Load("Gallery");
        List<string> differences = [];
        unseen.Draw();
        foreach (string page in pages)
        {
            for (int turns = 0; Scenes.Active.Roots[0].Text("PageName").Value != page; turns++)
            {
                Assert.True(turns < 30, $"the gallery has no page \"{page}\"");
                Turn(unseen.Machine);
            }
            do unseen.Draw(20);
            while (!unseen.Machine.World.IsIdle);
            var means = Means(unseen.Machine.Picture);
            string name = page.Replace(' ', '-').ToLowerInvariant() + ".png";
            if (Difference(means, Path.Combine(kept, name)) is not { } difference) continue;
            Png.Save(Path.Combine(changed, name), means);
            differences.Add($"{page}: {difference}");
        }
        Assert.True(differences.Count == 0, $"{string.Join("; ", differences)}. If they are right, take over those in {changed}.");
    }

    static void Turn(Machine machine)
    {
        // What one page leaves to chance doesn't change the next.
        Random.Looks.Seed(1);
        machine.Frame(1 / 60f, [new(InputKind.KeyDown, Key: Key.Right), new(InputKind.KeyUp, Key: Key.Right)]);
    }

    static Pixels Means(Pixels drawn)
    {
        var means = Pixels.Clear(drawn.Width / Block, drawn.Height / Block);
        for (int i = 0; i < means.Rgba.Length; i++)
        {
            int x = i / 4 % means.Width * Block, y = i / 4 / means.Width * Block, sum = 0;
            for (int k = 0; k < Block * Block; k++) sum += drawn.Rgba[((y + k / Block) * drawn.Width + x + k % Block) * 4 + i % 4];
            means.Rgba[i] = (byte)(sum / (Block * Block));
        }
        return means;
    }

    static string? Difference(Pixels means, string file)
    {
        using var kept = SKBitmap.Decode(file);
        if (kept is null) return "there is no kept picture";
        int count = 0, worst = 0;
        for (int y = 0; y < means.Height; y++)
            for (int x = 0; x < means.Width; x++)
            {
                var (was, at) = (kept.GetPixel(x, y), (y * means.Width + x) * 4);
                int off = Math.Max(Math.Abs(means.Rgba[at] - was.Red), Math.Max(Math.Abs(means.Rgba[at + 1] - was.Green), Math.Abs(means.Rgba[at + 2] - was.Blue)));
                if (off > Tolerance) count++;
                worst = Math.Max(worst, off);
            }
        return count == 0 ? null : $"{count} places differ, by up to {worst}";
    }
}
