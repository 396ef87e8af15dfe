using System.Numerics;

namespace Desktop.Tests;

public class PictureTests
{
    sealed class Painted(Action<Brush> paint) : Component, IGraphic
    {
        public void Draw(Brush brush) => paint(brush);
    }

    static Pixels Draw(int width, int height, Action<Brush> paint)
    {
        using var unseen = new Unseen(width, height);
        new SceneObject("Canvas") { new Canvas { Reference = new(width, height) }, new Painted(paint) }.Live();
        return unseen.Draw(8);
    }

    static string At(Pixels p, int x, int y) => Convert.ToHexStringLower(p.Rgba.AsSpan((y * p.Width + x) * 4, 3));

    [DrawnFact]
    public void Sprites_masks_and_light_end_up_where_they_were_drawn()
    {
        Sprite? halves = null;
        var picture = Draw(200, 100, b =>
        {
            halves ??= Sprite.Draw("halves", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 2 2"><path fill="#f00" d="M0 0H2V1H0Z"/><path fill="#00f" d="M0 1H2V2H0Z"/></svg>""");
            var place = Matrix4x4.Identity;
            b.Fill(place, new(-100, -50, 200, 100), "#404040");
            b.Draw(halves, place, new(-100, -50, 50, 100), Ink.Plain);
            b.Fill(place, new(-50, -50, 50, 100), new Ink("#404040", Light: 1));
            b.BeginMask();
            b.Fill(place, new(0, 0, 50, 50), "#fff");
            b.Mask();
            b.Fill(place, new(0, -50, 50, 100), "#0f0");
            b.Unmask();
            b.Draw(Sprite.At("there/is/none"), place, new(50, -50, 50, 100), Ink.Plain);
        });
        Assert.Equal(["ff0000", "0000ff"], [At(picture, 25, 20), At(picture, 25, 80)]);
        Assert.Equal("808080", At(picture, 75, 50));
        Assert.Equal(["00ff00", "404040"], [At(picture, 125, 20), At(picture, 125, 80)]);
        Assert.Equal("ff5ad2", At(picture, 175, 20));
    }

    [DrawnFact]
    public void A_mask_within_another_shows_what_lies_in_both()
    {
        var picture = Draw(90, 60, b =>
        {
            b.BeginMask();
            b.Fill(Matrix4x4.Identity, new(-45, -30, 60, 30), "#fff");
            b.Mask();
            b.Fill(Matrix4x4.Identity, new(-45, -30, 90, 60), "#00f");
            b.BeginMask();
            b.Fill(Matrix4x4.Identity, new(-15, -30, 60, 60), "#fff");
            b.Mask();
            b.Fill(Matrix4x4.Identity, new(-45, -30, 90, 60), "#f00");
            b.Unmask();
            b.Unmask();
        });
        Assert.Equal(["0000ff", "ff0000", "2a1e5c", "2a1e5c"], [At(picture, 15, 45), At(picture, 45, 45), At(picture, 75, 45), At(picture, 45, 15)]);
    }

    [DrawnFact]
    public void What_moves_over_a_resting_picture_leaves_no_trace()
    {
        float turn = 0;
        int step = 0;
        using var unseen = new Unseen(200, 100);
        // What it shows rests, and only its edge moves.
        var window = new SceneObject("Window") { new Rect { Size = new(40, 40) }, new Mask { Shape = Sprite.Draw("round", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 9 9"><circle cx="4.5" cy="4.5" r="4.5"/></svg>""") }, new Painted(b => b.Fill(Matrix4x4.Identity, new(-50, -10, 60, 60), "#00ff0080")) };
        new SceneObject("Canvas") { new Canvas { Reference = new(200, 100) }, new Painted(b =>
        {
            b.Fill(Matrix4x4.Identity, new(-100, -50, 200, 100), "#40404080");
            // Something comes and goes, in two sizes.
            if (step % 3 > 0) b.Draw(Sprite.At("pieces/pear"), Matrix4x4.CreateTranslation(-60, 0, 0), Area.Centred(new(step % 3 * 30)), Ink.Plain);
            b.Fill(Matrix4x4.CreateRotationZ(turn) * Matrix4x4.CreateTranslation(turn * 9, 0, 0), new(-9, -20, 18, 40), "#ff000080");
        }), window }.Live();
        unseen.Draw();
        for (; step < 9; step++)
        {
            turn += .7f;
            window.Rect.AnchoredPosition = new(turn * 9, 20);
            // Every other time it moves while nobody looks.
            unseen.Machine.IsWatched = step % 2 == 0;
            unseen.Machine.Frame(1 / 60f, []);
            unseen.Machine.IsWatched = true;
            // Only a part of it is drawn anew, and then all of it.
            var part = unseen.Draw(1);
            unseen.Machine.IsWatched = false;
            Assert.Equal(unseen.Draw(1).Rgba, part.Rgba);
            unseen.Machine.IsWatched = true;
            unseen.Draw(1);
        }
    }

    [DrawnFact]
    public void Sprites_that_lie_edge_to_edge_join_without_a_seam()
    {
        Sprite? white = null;
        var picture = Draw(100, 40, b =>
        {
            white ??= Sprite.Draw("white", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 2 2"><path fill="#fff" d="M0 0H2V2H0Z"/></svg>""");
            b.Fill(Matrix4x4.Identity, new(-50, -20, 100, 40), "#000");
            for (int i = 0; i < 4; i++) b.Draw(white, Matrix4x4.Identity, new(-39.4f + i * 20, -15, 20, 30), Ink.Plain);
        });
        Assert.All(Enumerable.Range(12, 76), x => Assert.Equal("ffffff", At(picture, x, 20)));
    }

    [DrawnFact]
    public void A_camera_sees_no_farther_than_it_says_but_its_canvas_stays()
    {
        using var unseen = new Unseen(90, 30);
        var camera = new SceneObject("Camera") { new Camera { HalfHeight = 1, Farthest = .6f } }.Live().Get<Camera>()!;
        foreach (var (x, z) in new[] { (-2, .5f), (0, .7f) })
            new SceneObject("Thing") { new SpriteRenderer { Sprite = Sprite.Draw("white", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 2 2"><path fill="#fff" d="M0 0H2V2H0Z"/></svg>"""), Size = new(2), Tint = "#f00" } }.Live().LocalPosition = new(x, 0, z);
        new SceneObject("Canvas") { new Canvas { Camera = camera, Distance = 10, Reference = new(90, 30) }, new SceneObject("Sign") { Rect.At(Anchor.Right, 0, 0, 30, 30), new Image { Colour = "#00f" } } }.Live();
        var picture = unseen.Draw();
        Assert.Equal(["ff0000", "2a1e5c", "0000ff"], [At(picture, 15, 15), At(picture, 45, 15), At(picture, 75, 15)]);
    }

    [DrawnFact]
    public void Letters_stand_on_their_baseline_and_unknown_ones_show_a_box()
    {
        var painter = new SkiaPainter(Path.Combine(ContentFolder.Find().Root, "fonts", "pear.txt"));
        var line = painter.Set("Ág ñ1", Weight.Display);
        Assert.Equal(["Á", "g", " ", "ñ", "1"], line.Select(l => l.Letter));
        Assert.All(line.Zip(line.Skip(1)), pair => Assert.True(pair.Second.At > pair.First.At));
        // Its dots don't run into the bar before them.
        Assert.True(painter.Set("Tä", Weight.Display)[1].At > painter.Set("Ta", Weight.Display)[1].At + .05f);

        var (accented, low, plain) = (Paint("Á"), Paint("g"), Paint("A"));
        Assert.InRange(plain.Offset.Y, -2, 0);
        Assert.InRange(plain.Pixels.Height, 69, 73);
        Assert.True(accented.Pixels.Height > plain.Pixels.Height + 10);
        Assert.InRange(low.Offset.Y, -23, -18);
        Assert.True(painter.Paint("A", Weight.Display, 100, edge: .1f).Pixels.Width >= plain.Pixels.Width + 18);
        Assert.Equal(Paint("□").Pixels.Width, Paint("字").Pixels.Width);

        PaintedLetter Paint(string letter) => painter.Paint(letter, Weight.Display, 100);
    }
}
