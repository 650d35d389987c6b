using System.Collections.Concurrent;

namespace kvo.engine.formats;

/// <summary>
/// Finds the classes that data files name. Only classes derived from the one that the reader expects can be found.
/// </summary>
public static class ClassNames
{
    static readonly ConcurrentDictionary<(Type Expected, string Name), Type> Found = new();

    /// <summary>Finds a class by its full name, or by the bare one.</summary>
    public static Type? Find(Type expected, string name)
    {
        if (Found.TryGetValue((expected, name), out var known)) return known;

        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
        {
            if (assembly.IsDynamic || !Knows(assembly, expected.Assembly)) continue;

            foreach (var type in assembly.GetTypes())
            {
                if ((type.FullName == name || type.Name == name) && !type.IsAbstract && expected.IsAssignableFrom(type))
                    return Found[(expected, name)] = type;
            }
        }
        return null;
    }

    static bool Knows(System.Reflection.Assembly assembly, System.Reflection.Assembly other) =>
        assembly == other || assembly.GetReferencedAssemblies().Any(name => name.Name == other.GetName().Name);
}
