namespace Engine;

/// <summary>The layouts that must be gone through before the next picture.</summary>
sealed class Layouts
{
    // Layouts of our own may change what others follow: those that never agree must not stop the game.
    const int MostRounds = 10;

    readonly HashSet<SceneObject> marked = [];
    readonly List<SceneObject> round = [];
    SceneObject? current;

    /// <summary>A change inside can alter the size of all round it, so the outermost of layouts within layouts goes first.</summary>
    public void Mark(SceneObject? o)
    {
        SceneObject? outermost = null;
        for (var at = o; at is not null && (at == o || at.Get<Layout>() is not null); at = at.Parent)
            if (at.Get<Layout>() is not null) outermost = at;
        if (outermost is not null && outermost != current) marked.Add(outermost);
    }

    public void Settle()
    {
        if (current is not null) return;
        for (int i = 0; i < MostRounds && marked.Count > 0; i++)
        {
            round.AddRange(marked);
            marked.Clear();
            foreach (var o in round)
            {
                if (!o.ActiveInTree) continue;
                current = o;
                Arrange(o);
                current = null;
            }
            round.Clear();
        }
    }

    void Arrange(SceneObject o)
    {
        if (o.Get<Layout>() is not { } layout) return;
        if (layout.IsRunning) Life.Call(layout, static l => ((Layout)l).Arrange());
        foreach (var child in o.Children)
            if (child.ActiveInTree) Arrange(child);
    }
}
