using System.Collections;

namespace kvo.battle;

/// <summary>
/// The whole state of a battle as one number or as text. It visits every field of everything in the battle, so no
/// field can be forgotten. A field of an unknown kind throws an exception that names it.
/// </summary>
/// <remarks>
/// It compares battles of the same build. Recordings contain the number of <see cref="ShortHash"/> instead, which new
/// fields don't change.
/// </remarks>
public sealed class StateWalk
{
    /// <summary>
    /// Each object gets a number when it is visited first, so that two battles use the same numbers.
    /// </summary>
    readonly Dictionary<object, int> m_numbers = new(ReferenceEqualityComparer.Instance);
    readonly Queue<object> m_waiting = [];

    StateHash m_hash;

    StateWalk(GameSystem battle, StateHash hash)
    {
        m_hash = hash;
        AddReference("battle", battle);
        while (m_waiting.TryDequeue(out var next)) Walk(next);
    }

    public static ulong Hash(GameSystem battle) => new StateWalk(battle, default).m_hash.Value;

    /// <summary>Writes names and values, to find the first difference between two battles.</summary>
    public static StateHash Write(GameSystem battle) => new StateWalk(battle, StateHash.Written()).m_hash;

    internal void Add(string name, long value) => m_hash.Add(name, value);
    internal void Add(string name, float value) => m_hash.Add(name, value);

    internal void Add(string name, string? value)
    {
        m_hash.Add(name, value?.Length ?? -1);
        foreach (char letter in value ?? "") m_hash.Add(name, letter);
    }

    internal void AddReference(string name, object? value)
    {
        if (value is null || !StateFields.IsState(value.GetType()))
        {
            m_hash.Add(name, -1);
            return;
        }
        if (!m_numbers.TryGetValue(value, out int number))
        {
            m_numbers.Add(value, number = m_numbers.Count);
            m_waiting.Enqueue(value);
        }
        m_hash.Add(name, number);
    }

    internal void AddCallback(string name, Delegate? callback)
    {
        foreach (var call in callback?.GetInvocationList() ?? [])
        {
            Add(name, call.Method.MetadataToken);
            AddReference(name, call.Target);
        }
    }

    void Walk(object instance)
    {
        m_hash.Begin($"{instance.GetType().Name}#{m_numbers[instance]}");
        if (instance is IEnumerable entries and not string && StateFields.IsCollection(instance.GetType()))
            WalkEntries(entries);
        else StateFields.Of(instance.GetType()).AddAll(instance, this);
    }

    void WalkEntries(IEnumerable entries)
    {
        int count = 0;
        foreach (object? entry in entries)
        {
            StateFields.AddValue(this, "entry", entry);
            count++;
        }
        Add("count", count);
    }
}
