using System.Collections;
using System.Runtime.CompilerServices;
using kvo.engine.numbers;

namespace kvo.battle;

/// <summary>
/// The whole state of a battle as one number, or written down. It goes through every field of everything that the
/// battle holds, so no field can be forgotten; what it can't add throws and names the field.
/// </summary>
/// <remarks>
/// It compares battles of one build. Stored logs carry the short number of <see cref="ShortHash"/>, which a new field
/// doesn't change.
/// </remarks>
public sealed class StateWalk
{
    /// <summary>
    /// Everything gets a number when it is met first, so that two battles name the same things alike.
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

    /// <summary>Names and values, to find out where two battles part.</summary>
    public static StateHash Write(GameSystem battle) => new StateWalk(battle, StateHash.Written()).m_hash;

    internal void Add(string name, long value) => m_hash.Add(name, value);
    internal void Add(string name, float value) => m_hash.Add(name, value);
    internal void Add(string name, RandomState value) => m_hash.Add(name, value);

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

    void Walk(object thing)
    {
        m_hash.Begin($"{thing.GetType().Name}#{m_numbers[thing]}");
        if (thing is IEnumerable entries and not string && StateFields.IsCollection(thing.GetType()))
            WalkEntries(entries);
        else StateFields.Of(thing.GetType()).AddAll(thing, this);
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
