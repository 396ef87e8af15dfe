/*
 * Loads the decorations from their bundle and wraps each config in a model. The Decorations getter
 * does the loading when it is first read, and the lists picked for each filter are kept beside it.
 */
using static Lunvik.Core.LunvikConstants;

namespace Lunvik.House;

/// <summary>The decorations of the content. Each slot's choice is worked out once.</summary>
public sealed class ResourcesDecorationSource(IDecorationSystem decorationSystem) : IDecorationSource
{
    List<DecorationModel>? decorationsCached;
    Dictionary<SlotFilter, List<DecorationModel>> modelCache = [];

    /// <summary>Made again after the bundle has gone, with what is new by then.</summary>
    List<DecorationModel> Decorations
    {
        get
        {
            if (decorationsCached is not null && BundleResources.IsBundleLoaded(DECORATIONS_BUNDLE)) return decorationsCached;
            // The kept lists hold the old models, so they are dropped together with them.
            modelCache = [];
            return decorationsCached = [.. BundleResources.LoadAllAssets<DecorationConfig>(DECORATIONS_BUNDLE)
                .Select(d => new DecorationModel(d) { IsNew = decorationSystem.IsDecorationNew(d.DecorationId) })];
        }
    }

    public List<DecorationModel> GetAllDecorations() => [.. Decorations];

    public DecorationModel? GetDecoration(string decorationId)
    {
        var decoration = Decorations.Find(d => d.Config.DecorationId == decorationId);
        ZKDebug.Assert(decoration is not null, "Assertion Failed!");
        return decoration;
    }

    public List<DecorationModel> GetDecorations(SlotFilter filter)
    {
        if (modelCache.TryGetValue(filter, out var known)) return known;
        // Decorations is read before modelCache is written, because its getter may put a new
        // dictionary there. In a single assignment, the old dictionary would be picked first and
        // receive the list.
        var accepted = Decorations.FindAll(d => filter.Accepts(d.Config));
        return modelCache[filter] = accepted;
    }
}
