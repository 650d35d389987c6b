using System.Reflection;

namespace kvo.engine.templates;

/// <summary>Component classes by their plain names, as templates write them.</summary>
public sealed class ComponentTypes
{
    readonly Dictionary<string, Type> m_types = [];
    readonly HashSet<string> m_doubles = [];

    public ComponentTypes(params IEnumerable<Assembly> assemblies)
    {
        foreach (var assembly in assemblies.Prepend(typeof(Component).Assembly).Distinct())
            foreach (var type in assembly.GetTypes())
                if (type is { IsAbstract: false, IsGenericTypeDefinition: false }
                    && type.IsAssignableTo(typeof(Component)))
                    Add(type);
    }

    public IEnumerable<Type> All => m_types.Values;

    /// <summary>Finds a class by its plain name, or by its full name where two classes share one.</summary>
    public Type? Find(string name) => m_doubles.Contains(name) ? null : m_types.GetValueOrDefault(name);

    public bool IsDouble(string name) => m_doubles.Contains(name);

    void Add(Type type)
    {
        if (!m_types.TryAdd(type.Name, type)) m_doubles.Add(type.Name);
        m_types[type.FullName!] = type;
    }
}
