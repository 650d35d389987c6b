/*
 * Copies in two passes. CopyObject first builds all objects and components as templates and notes
 * in a map which copy belongs to which original; CopyFields then fills the fields through
 * CopyValue, which looks references up in that map. The order matters, because a field may point
 * to a component that stands later in the tree. Each copy uses its own copier, while the lists of
 * fields per type are shared by all.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace kvo.engine.scene;

/// <summary>
/// Copies a tree of scene objects with its template fields; references inside it point into the copy.
/// </summary>
sealed class TreeCopier
{
    /// <summary>
    /// Reflection is slow, so each type's fields are kept. Callers get the stored array itself and
    /// must not change it.
    /// </summary>
    static readonly ConcurrentDictionary<Type, FieldInfo[]> KnownFields = new();

    /// <summary>
    /// Compares by identity, so two records that count as equal still get a copy each.
    /// </summary>
    readonly Dictionary<object, object> m_copies = new(ReferenceEqualityComparer.Instance);

    public static SceneObject Copy(SceneObject original)
    {
        var copier = new TreeCopier();
        var copy = copier.CopyObject(original, null);
        copier.CopyFields(original);
        return copy;
    }

    /// <summary>
    /// The fields that a template fills and a copy takes over: the marked ones, or all of a record that marks none.
    /// Those of base classes come first, in declared order.
    /// </summary>
    public static FieldInfo[] FieldsOf(Type type) => KnownFields.GetOrAdd(type, static type =>
    {
        var marked = Fields(type, static field => field.IsDefined(typeof(TemplateAttribute)));
        // A component without marked fields yields none, so its copy starts fresh; only other
        // types fall back to all fields.
        return marked.Length > 0 || type.IsAssignableTo(typeof(Component)) ? marked : Fields(type, static _ => true);
    });

    static FieldInfo[] Fields(Type type, Func<FieldInfo, bool> isWanted)
    {
        var fields = new List<FieldInfo>();
        // Climbs the base classes one by one, because reflection doesn't give a derived type the
        // private fields of its bases. Inserting at the front puts the bases first.
        for (var at = type; at != null && at != typeof(object); at = at.BaseType!)
        {
            const BindingFlags own =
                BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
            fields.InsertRange(0, at.GetFields(own).Where(isWanted).OrderBy(static field => field.MetadataToken));
        }
        return [.. fields];
    }

    SceneObject CopyObject(SceneObject original, SceneObject? parent)
    {
        var copy = SceneObject.NewTemplate(original.Name);
        if (parent != null) copy.SetParent(parent);
        copy.Tag = original.Tag;
        copy.IsActive = original.IsActive;
        copy.Place.CopyFrom(original.Place);
        m_copies[original] = copy;
        // Places are noted too, so that a field holding a Placement finds its twin.
        m_copies[original.Place] = copy.Place;
        foreach (var component in original.Components)
        {
            // CopyFields skips destroyed components in the same way; both must agree, or its
            // lookup of the twin would throw.
            if (component.IsDestroyed) continue;

            var twin = (Component)Activator.CreateInstance(component.GetType())!;
            copy.Attach(twin);
            m_copies[component] = twin;
        }
        foreach (var child in original.ChildList) CopyObject(child, copy);
        return copy;
    }

    void CopyFields(SceneObject original)
    {
        foreach (var component in original.Components)
        {
            if (component.IsDestroyed) continue;

            var twin = (Component)m_copies[component];
            foreach (var field in FieldsOf(component.GetType()))
                field.SetValue(twin, CopyValue(field.GetValue(component)));
            // This calls no hook, because the copy hasn't been created yet.
            twin.Enabled = component.Enabled;
        }
        foreach (var child in original.ChildList) CopyFields(child);
    }

    object? CopyValue(object? value)
    {
        switch (value)
        {
            case null or string or IAsset or Delegate or Type:
                return value;
            case SceneObject or Component or Placement:
                // What lies outside the copied tree isn't in the map, so such a reference keeps
                // pointing to the original.
                return m_copies.GetValueOrDefault(value, value);
        }
        var type = value.GetType();
        if (type.IsValueType) return value;
        // Finds records copied earlier: two fields that share a record share its copy as well.
        if (m_copies.TryGetValue(value, out var known)) return known;

        // Arrays are lists to the type test too, but can't grow through Add, so their case must
        // come first.
        return value switch
        {
            Array array => CopyArray(array),
            IList list => CopyList(list),
            _ => CopyRecord(value, type),
        };
    }

    Array CopyArray(Array array)
    {
        // Expects one dimension, since entries are read and written by a single index.
        var copy = Array.CreateInstance(array.GetType().GetElementType()!, array.Length);
        for (int i = 0; i < array.Length; i++) copy.SetValue(CopyValue(array.GetValue(i)), i);
        return copy;
    }

    IList CopyList(IList list)
    {
        // Makes the same list type again, which needs a public constructor without parameters.
        var copy = (IList)Activator.CreateInstance(list.GetType())!;
        foreach (var entry in list) copy.Add(CopyValue(entry));
        return copy;
    }

    object CopyRecord(object value, Type type)
    {
        var copy = Activator.CreateInstance(type, nonPublic: true)!;
        // Noted before its fields are filled, so that records pointing to each other end the
        // recursion: on the way back, the first one is found in the map.
        m_copies[value] = copy;
        foreach (var field in FieldsOf(type)) field.SetValue(copy, CopyValue(field.GetValue(value)));
        return copy;
    }
}
