/*
 * Collects the static methods that carry a template, templates or scene attribute, from the
 * engine's assembly and those that refer to it. Both properties call Look first, which reads new
 * assemblies under a lock and adds to the shared collections, so marks from an assembly loaded
 * later turn up at the next question.
 */
using System.Reflection;

namespace Engine;

/// <summary>The functions marked as templates and scenes in all assemblies that know the engine.</summary>
static class Marks
{
    static readonly Dictionary<string, Template> templates = [];
    static readonly List<(SceneAttribute Mark, Func<IEnumerable<SceneObject>> Build)> scenes = [];
    static readonly HashSet<Assembly> seen = [];
    static readonly Lock entry = new();
    static int lookedAt;

    public static Dictionary<string, Template> Templates { get { Look(); return templates; } }
    public static List<(SceneAttribute Mark, Func<IEnumerable<SceneObject>> Build)> Scenes { get { Look(); return scenes; } }

    static void Look()
    {
        lock (entry)
        {
            var assemblies = AppDomain.CurrentDomain.GetAssemblies();
            if (assemblies.Length == lookedAt) return;
            // Noted before reading, because a method that Read calls may ask for Templates itself.
            // The lock lets the same thread in again, and with no assembly loaded meanwhile it
            // turns back above.
            lookedAt = assemblies.Length;
            foreach (var assembly in assemblies)
                if (seen.Add(assembly) && Knows(assembly)) Read(assembly);
        }
    }

    /// <summary>
    /// Only direct references count, compared by simple name.
    /// </summary>
    internal static bool Knows(Assembly assembly)
    {
        var engine = typeof(Marks).Assembly.GetName().Name;
        return assembly.GetName().Name == engine || assembly.GetReferencedAssemblies().Any(a => a.Name == engine);
    }

    /// <summary>
    /// A method counts for one mark, tried in this order. Template and scene methods become
    /// delegates for later, while a templates method is run right here for its list. CreateDelegate
    /// throws if the signature doesn't fit.
    /// </summary>
    static void Read(Assembly assembly)
    {
        foreach (var type in assembly.GetTypes())
            foreach (var method in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            {
                if (method.IsDefined(typeof(TemplateAttribute)))
                    Add(new(method.GetCustomAttribute<TemplateAttribute>()!.Path, method.CreateDelegate<Func<SceneObject>>()));
                else if (method.IsDefined(typeof(TemplatesAttribute)))
                    foreach (var template in method.CreateDelegate<Func<IEnumerable<Template>>>()()) Add(template);
                else if (method.IsDefined(typeof(SceneAttribute)))
                    scenes.Add((method.GetCustomAttribute<SceneAttribute>()!, method.CreateDelegate<Func<IEnumerable<SceneObject>>>()));
            }
    }

    static void Add(Template template)
    {
        if (!templates.TryAdd(template.Path, template)) throw new InvalidOperationException($"two templates are called {template.Path}");
    }
}
