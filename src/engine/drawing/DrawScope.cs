namespace kvo.engine.drawing;

/// <summary>
/// Things that are sorted among each other: everything outside of groups, or the content of one <see
/// cref="DrawGroup"/>. It is refilled in tree order when the tree has changed; from frame to frame it stays nearly
/// sorted.
/// </summary>
sealed class DrawScope
{
    struct Entry
    {
        public ulong Key;
        public int Tree;
        public DrawComponent? Component;
        public DrawGroup? Group;

        /// <summary>The canvas from which the entry takes its order and depth, if it is a part of one.</summary>
        public IDrawRoot? Root;

        public readonly bool IsBehind(in Entry other) => Key < other.Key || Key == other.Key && Tree < other.Tree;
    }

    sealed class ByOrder : IComparer<Entry>
    {
        public static readonly ByOrder Instance = new();

        public int Compare(Entry left, Entry right) => left.IsBehind(right) ? -1 : right.IsBehind(left) ? 1 : 0;
    }

    readonly List<SpriteMask> m_masks = [];
    Entry[] m_entries = new Entry[16];
    int m_count;
    bool m_isCut;

    public void Clear()
    {
        m_entries.AsSpan(0, m_count).Clear();
        m_count = 0;
        m_masks.Clear();
    }

    public void Add(SpriteMask mask) => m_masks.Add(mask);

    public void Add(DrawComponent component, IDrawRoot? root) =>
        Add(new Entry { Component = component, Root = component.FollowsCanvas ? root : null });

    public void Add(DrawGroup group) => Add(new Entry { Group = group });

    /// <summary>Brings everything in order, groups inside too.</summary>
    // Hot: every visible thing, every frame.
    public void Sort()
    {
        var entries = m_entries.AsSpan(0, m_count);
        SetKeys(entries);
        PutInOrder(entries);
    }

    void SetKeys(Span<Entry> entries)
    {
        m_isCut = false;
        // Most neighbours lie on the same canvas, which has to look for its own place.
        IDrawRoot? canvas = null;
        int layer = 0;
        int order = 0;
        float depth = 0f;
        foreach (ref var entry in entries)
        {
            if (entry.Component is { } component)
            {
                if (entry.Root == null) entry.Key = Key(component.Layer, component.Order, component.Place.WorldZ);
                else
                {
                    if (entry.Root != canvas)
                    {
                        canvas = entry.Root;
                        (layer, order, depth) = (canvas.DrawLayer, canvas.DrawOrder, canvas.DrawDepth);
                    }
                    entry.Key = Key(layer + component.Layer, order + component.Order, depth);
                }
                m_isCut |= component.MaskUse != MaskUse.None;
            }
            else
            {
                var group = entry.Group!;
                entry.Key = Key(group.Layer, group.Order, group.Place.WorldZ);
                group.Scope.Sort();
            }
        }
    }

    /// <summary>Little changes between frames, so moving a few entries is faster than sorting all of them.</summary>
    static void PutInOrder(Span<Entry> entries)
    {
        int moves = entries.Length * 4;
        for (int i = 1; i < entries.Length; i++)
        {
            if (!entries[i].IsBehind(entries[i - 1])) continue;

            var moved = entries[i];
            int place = i;
            while (place > 0 && moved.IsBehind(entries[place - 1]))
            {
                entries[place] = entries[place - 1];
                place--;
            }
            entries[place] = moved;
            moves -= i - place;
            if (moves >= 0) continue;

            entries.Sort(ByOrder.Instance);
            return;
        }
    }

    public void List(List<DrawComponent> backToFront, ulong? outerKey = null)
    {
        foreach (ref readonly var entry in m_entries.AsSpan(0, m_count))
        {
            if (entry.Component is { } component)
            {
                component.OuterKey = outerKey ?? entry.Key;
                backToFront.Add(component);
            }
            else entry.Group!.Scope.List(backToFront, outerKey ?? entry.Key);
        }
    }

    public void Draw(DrawList list)
    {
        int mask = m_isCut ? DrawMasks(list) : -1;
        foreach (ref readonly var entry in m_entries.AsSpan(0, m_count))
        {
            if (entry.Component is not { } component)
            {
                entry.Group!.Scope.Draw(list);
                continue;
            }
            // A component that was drawn before may have disabled this one.
            if (!component.IsEffective) continue;

            list.Begin(component.Material, mask, component.MaskUse);
            list.BeginPart(component);
            try { component.Draw(list); }
            catch (Exception error)
            {
                Log.Error(error, $"{component.GetType().Name} on {component.Object.Path} while drawing");
            }
        }
    }

    int DrawMasks(DrawList list)
    {
        list.Begin(null, -1, MaskUse.None);
        int number = list.BeginMask();
        foreach (var mask in m_masks) mask.Draw(list);
        list.EndMask();
        return number;
    }

    void Add(Entry entry)
    {
        if (m_count == m_entries.Length) Array.Resize(ref m_entries, m_count * 2);
        entry.Tree = m_count;
        m_entries[m_count++] = entry;
    }

    /// <summary>Packs layer, order and depth into one number: the larger, the nearer.</summary>
    public static ulong Key(int layer, int order, float depth)
    {
        uint bits = BitConverter.SingleToUInt32Bits(depth + 0f);
        uint rising = (bits & 0x8000_0000) != 0 ? ~bits : bits | 0x8000_0000;
        return (ulong)(byte)(Math.Clamp(layer, -128, 127) + 128) << 56
            | (ulong)(uint)(Math.Clamp(order, -0x80_0000, 0x7F_FFFF) + 0x80_0000) << 32
            | ~rising;
    }
}
