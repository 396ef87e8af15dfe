using Desktop;

namespace Drive;

/// <summary>Takes pictures of a motion while the steps after it go on.</summary>
sealed class Film(Album album, string name, int pictures, int framesBetween)
{
    int frame;

    public static Film Begin(Step step, Album album) =>
        step.Words is [var name, var pictures, var between] && int.TryParse(pictures, out int count) && int.TryParse(between, out int frames)
            ? new(album, name, count, frames) : throw step.Fail("a film has a name, a number of pictures and of frames between them");

    /// <summary>The next frame is one to be seen.</summary>
    public bool Wants => frame % framesBetween == 0 && frame / framesBetween < pictures;

    public void See(Machine machine)
    {
        // The window opens with its first picture.
        if (!machine.World.HasPicture) return;
        if (Wants) album.Add($"{name}-{frame / framesBetween + 1:00}", machine.Picture);
        frame++;
    }
}
