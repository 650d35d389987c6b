namespace kvo.content.tables;

/// <summary>Collects errors, so that everything else is still read.</summary>
public sealed class TableErrors
{
    readonly List<TableError> m_errors = [];

    public void Add(string file, int line, string message) => m_errors.Add(new TableError(file, line, message));

    /// <exception cref="TableException">Something was wrong.</exception>
    public void ThrowIfAny()
    {
        if (m_errors.Count > 0) throw new TableException([.. m_errors.Distinct()]);
    }
}
