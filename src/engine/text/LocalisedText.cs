namespace Engine;

/// <summary>Keeps the text beside it in the player's language.</summary>
public sealed class LocalisedText : Component
{
    readonly Dictionary<string, object?> parameters = [];
    string term;

    public LocalisedText(string term = "", params ReadOnlySpan<(string Name, object? Value)> parameters)
    {
        this.term = term;
        foreach (var (name, value) in parameters) this.parameters[name] = value;
    }

    public string Term
    {
        get => term;
        set { term = value; Show(); }
    }

    /// <summary>What stands for {name} in the text.</summary>
    public object? this[string name]
    {
        get => parameters.GetValueOrDefault(name);
        set { parameters[name] = value; Show(); }
    }

    protected internal override void OnEnabled()
    {
        Localisation.LanguageChanged += Show;
        Show();
    }

    protected internal override void OnDisabled() => Localisation.LanguageChanged -= Show;

    void Show()
    {
        // Without a term it's code that sets the text.
        if (IsRunning && term != "" && Object.Get<Text>() is { } text)
            text.Value = Localisation.Text(term, [.. parameters.Select(p => (p.Key, p.Value))]);
    }
}
