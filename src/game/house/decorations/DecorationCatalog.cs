/*
 * Joins several decoration sources into one that answers the same questions. Lists hold what every
 * source returns, in the order in which the sources were added, while a single lookup stops at the
 * first source that knows the id. Each model passes through Update on its way out; hidden ones are
 * still returned, only marked.
 */
namespace Lunvik.House;

public interface IDecorationSource
{
    List<DecorationModel> GetAllDecorations();
    DecorationModel? GetDecoration(string decorationId);
    List<DecorationModel> GetDecorations(SlotFilter filter);
}

/// <summary>All decorations there are, from all sources. Some may be hidden from outside.</summary>
public sealed class DecorationCatalog(IDecorationRemoteConfig decorationRemoteConfig) : IDecorationSource
{
    readonly List<IDecorationSource> decorationSources = [];
    readonly IReadOnlyDictionary<string, bool> visibility = decorationRemoteConfig.GetDecorationsCatalog();

    public void AddSource(IDecorationSource source) => decorationSources.Add(source);

    public void RemoveSource(IDecorationSource source)
    {
        if (!decorationSources.Remove(source)) this.LogWarning("Cant remove unkown decoration source: {0}", source);
    }

    public List<DecorationModel> GetAllDecorations() => [.. decorationSources.SelectMany(s => s.GetAllDecorations()).Select(Update)];
    public List<DecorationModel> GetDecorations(SlotFilter filter) => [.. decorationSources.SelectMany(s => s.GetDecorations(filter)).Select(Update)];

    public DecorationModel? GetDecoration(string decorationId)
    {
        if (decorationSources.Select(s => s.GetDecoration(decorationId)).FirstOrDefault(d => d is not null) is { } decoration) return Update(decoration);
        this.LogWarning("Cant get unkown decoration: {0}", decorationId);
        return null;
    }

    /// <summary>
    /// Writes to the shared model itself, so everyone holding it sees the change. A decoration that
    /// the remote config doesn't name keeps the flag it had.
    /// </summary>
    DecorationModel Update(DecorationModel model)
    {
        if (visibility.TryGetValue(model.Config.Id, out bool isVisible)) model.IsVisibleInCatalog = isVisible;
        return model;
    }
}
