using Desktop;

namespace Drive;

/// <summary>Takes pictures of a motion while the steps after it go on.</summary>
sealed class Film(string path, int pictures, int framesBetween)
{
    int frame;

    public static Film Begin(Step step, string folder) =>
        step.Words is [var name, var pictures, var between] && int.TryParse(pictures, out int count) && int.TryParse(between, out int frames)
            ? new(Path.Combine(folder, name), count, frames) : throw step.Fail("a film has a name, a number of pictures and of frames between them");

    public void See(Machine machine)
    {
        int picture = frame / framesBetween;
        if (frame++ % framesBetween == 0 && picture < pictures) Png.Save($"{path}-{picture + 1:00}.png", machine.Picture);
    }
}
