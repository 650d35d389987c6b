namespace kvo.server.hosting;

/// <summary>The faults that will happen next, which tests switch on.</summary>
public sealed class FaultSwitches
{
    readonly Lock m_gate = new();
    readonly List<Fault> m_faults = [];

    public void Add(Fault fault)
    {
        lock (m_gate) m_faults.Add(fault);
    }

    /// <summary>Whether all faults have happened.</summary>
    public bool IsEmpty
    {
        get { lock (m_gate) return m_faults.Count == 0; }
    }

    public void Clear()
    {
        lock (m_gate) m_faults.Clear();
    }

    /// <summary>Returns the fault for this request, if there is one, and counts it.</summary>
    internal Fault? Take(string operation) => Take(fault => fault.Path == "" || fault.Path == operation);

    internal Fault? TakeForFile(string path) =>
        Take(fault => fault.Path != "" && path.StartsWith(fault.Path, StringComparison.Ordinal));

    Fault? Take(Predicate<Fault> isMeant)
    {
        lock (m_gate)
        {
            int place = m_faults.FindIndex(isMeant);
            if (place < 0) return null;

            var fault = m_faults[place];
            if (fault.Times > 1) m_faults[place] = fault with { Times = fault.Times - 1 };
            else m_faults.RemoveAt(place);
            return fault;
        }
    }
}
