using System.Reflection;

namespace Engine;

/// <summary>The classes that a file may name: those derived from <see cref="Asset"/>, and no others.</summary>
static class AssetTypes
{
    static readonly Dictionary<string, Type> byName = [];
    static readonly HashSet<Assembly> seen = [];

    public static Type? Find(string name)
    {
        lock (byName)
        {
            if (byName.TryGetValue(name, out var type)) return type;
            foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
                if (seen.Add(assembly) && Marks.Knows(assembly)) Add(assembly);
            return byName.GetValueOrDefault(name);
        }
    }

    static void Add(Assembly assembly)
    {
        foreach (var type in assembly.GetTypes())
            if (type.IsSubclassOf(typeof(Asset)) && !type.IsAbstract && !byName.TryAdd(type.Name, type))
                throw new InvalidOperationException($"two kinds of assets are called {type.Name}");
    }
}
