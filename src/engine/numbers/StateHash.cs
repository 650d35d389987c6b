namespace kvo.engine.numbers;

/// <summary>
/// The state of a repeatable calculation as one number. After each step everything that takes part adds its fields;
/// two runs are the same as long as their numbers are. At the first difference, <see cref="Written"/> finds out which
/// field differs.
/// </summary>
public struct StateHash
{
    readonly record struct Entry(string Owner, string Name, string Value);

    /// <summary>The value to begin with. Without it, zeros at the beginning would have no effect.</summary>
    const ulong Offset = 0xCBF29CE484222325;
    const ulong Factor = 0x9E3779B97F4A7C15;

    ulong m_sum;
    string m_owner;
    List<Entry>? m_entries;

    /// <summary>Makes a walk that writes down names and values, which takes time and memory.</summary>
    public static StateHash Written() => new() { m_entries = [] };

    public readonly ulong Value => m_sum;

    /// <summary>Names the owner of the following fields, such as "Lantern_3".</summary>
    public void Begin(string owner) => m_owner = owner;

    // Hot: every field of everything on the field, every step.
    public void Add(string name, long value)
    {
        Mix((ulong)value);
        m_entries?.Add(new(m_owner, name, value.ToString()));
    }

    public void Add(string name, bool value) => Add(name, value ? 1 : 0);

    /// <summary>
    /// Adds a number by its bits, because numbers that look the same when printed may lead to different results later.
    /// </summary>
    public void Add(string name, float value)
    {
        Mix(BitConverter.SingleToUInt32Bits(value));
        m_entries?.Add(new(m_owner, name, value.ToString("R")));
    }

    public void Add(string name, Vector2 value)
    {
        Mix((ulong)BitConverter.SingleToUInt32Bits(value.X) << 32 | BitConverter.SingleToUInt32Bits(value.Y));
        m_entries?.Add(new(m_owner, name, $"{value.X:R} {value.Y:R}"));
    }

    public void Add(string name, RandomState value)
    {
        Mix((ulong)value.A << 32 | value.B);
        Mix((ulong)value.C << 32 | value.D);
        m_entries?.Add(new(m_owner, name, $"{value.A:X8}{value.B:X8}{value.C:X8}{value.D:X8}"));
    }

    /// <summary>
    /// Names the first difference of two written walks, such as "Lantern_3: oil 120, was 119"; null when they are the
    /// same.
    /// </summary>
    public readonly string? FindDifference(in StateHash before)
    {
        var (now, old) = (m_entries ?? [], before.m_entries ?? []);
        for (int i = 0; i < Math.Max(now.Count, old.Count); i++)
        {
            if (i >= now.Count) return $"{old[i].Owner}: {old[i].Name} {old[i].Value} is missing";
            if (i >= old.Count) return $"{now[i].Owner}: {now[i].Name} {now[i].Value} is new";
            if (now[i] == old[i]) continue;

            return now[i].Owner == old[i].Owner && now[i].Name == old[i].Name
                ? $"{now[i].Owner}: {now[i].Name} {now[i].Value}, was {old[i].Value}"
                : $"{now[i].Owner}: {now[i].Name} stands where {old[i].Owner}: {old[i].Name} was";
        }
        return null;
    }

    void Mix(ulong bits)
    {
        m_sum = ((BitOperations.RotateLeft(m_sum, 23) ^ bits) + Offset) * Factor;
        m_sum ^= m_sum >> 32;
    }
}
