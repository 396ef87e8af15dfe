namespace Lunvik.DLC;

/// <param name="Version">Above 0 it is part of the name that the back end knows.</param>
public sealed record DLCVersionPair(string BaseName, int Version = 0)
{
    public string FullName => Version > 0 ? $"{BaseName}-v{Version}" : BaseName;
}

/// <summary>Which bundles can be downloaded, and in which version this game wants them.</summary>
public sealed class DLCConfig : Asset
{
    public DLCVersionPair[] DLCNames { get; init; } = [];

    Dictionary<string, string> FullNames => field ??= DLCNames.ToDictionary(p => p.BaseName, p => p.FullName);

    public IReadOnlyCollection<string> DlcNamesWithVersion => FullNames.Values;

    public bool Contains(string bundleName) => FullNames.ContainsKey(bundleName);

    public string GetBaseName(string fullName) => DLCNames.First(p => p.FullName == fullName).BaseName;

    /// <summary>Empty for a bundle that it doesn't list.</summary>
    public string GetAssetBundleWithVersion(string bundleName) => FullNames.GetValueOrDefault(bundleName, "");
}
