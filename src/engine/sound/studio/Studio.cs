namespace Engine;

/// <summary>Turns recipes into sound. The same recipe and take always give the same samples.</summary>
public static class Studio
{
    /// <param name="take">Which of the recipe's versions, from 0.</param>
    public static Samples Render(SoundRecipe recipe, int take = 0)
    {
        var made = new Dictionary<Tone, float[]>();
        var notes = recipe.Notes(new Chance(Chance.Seed(recipe.Name) + take * 101), take).ToList();
        foreach (var note in notes)
            if (!made.ContainsKey(note.Tone)) made[note.Tone] = Instruments.Play(note.Tone);

        bool loops = recipe.Loop > 0;
        var clip = new Samples((int)Math.Round(Seconds(recipe, notes) * Samples.Rate), loops);
        foreach (var note in notes)
        {
            int at = (int)Math.Round(note.At * Samples.Rate);
            if (at < 0) at = loops ? at + clip.Length : 0;
            // From one side, sound is softer at the other ear and reaches it up to a third of a millisecond later.
            double place = (note.Pan + 1) * Math.PI / 4;
            int late = (int)(note.Pan * 16);
            clip.Add(made[note.Tone], clip.Left, at + Math.Max(0, late), note.Level * Math.Cos(place));
            clip.Add(made[note.Tone], clip.Right, at + Math.Max(0, -late), note.Level * Math.Sin(place));
        }

        SmallRoom.Fill(clip, recipe.Room, recipe.Tail);
        Centre(clip.Left, loops);
        Centre(clip.Right, loops);
        clip.Scale(Math.Pow(10, (recipe.Group.Loudness + recipe.Level - Loudness.Of(clip, recipe.Group.IsMusic)) / 20));
        Limiter.Soften(clip, recipe.Group.Ceiling);
        if (!loops) End(clip);
        return clip;
    }

    /// <summary>How long it lasts at most: what nobody can hear any more is cut off in the end.</summary>
    public static double Seconds(SoundRecipe recipe) => Seconds(recipe, [.. recipe.Notes(new Chance(Chance.Seed(recipe.Name)))]);

    static double Seconds(SoundRecipe recipe, List<Note> notes) =>
        recipe.Loop > 0 ? recipe.Loop : notes.Max(n => n.At + Ends(Instruments.Seconds(n.Tone), recipe.Tail));

    /// <summary>The room outlives a short tone; a long one outlives the room.</summary>
    static double Ends(double tone, double tail) => Math.Max(tone, Math.Min(tone, .4) + tail);

    /// <summary>Takes away what is too deep to hear and would only push the speaker out.</summary>
    static void Centre(float[] x, bool loops)
    {
        double slow = 0;
        for (int i = loops ? -Samples.Rate / 2 : 0; i < x.Length; i++)
        {
            int at = i < 0 ? (i % x.Length + x.Length) % x.Length : i;
            slow += (x[at] - slow) * .0028;   // 21 Hz
            if (i >= 0) x[i] -= (float)slow;
        }
    }

    /// <summary>Ends where nothing can be heard any more.</summary>
    static void End(Samples clip)
    {
        int last = clip.Length - 1;
        while (last > 960 && Math.Abs(clip.Left[last]) < .001f && Math.Abs(clip.Right[last]) < .001f) last--;
        clip.Trim(Math.Min(clip.Length, last + 480));
        const int Fade = 960;
        for (int i = 0; i < Fade && i < clip.Length; i++)
        {
            clip.Left[^(i + 1)] *= (float)i / Fade;
            clip.Right[^(i + 1)] *= (float)i / Fade;
        }
    }
}
