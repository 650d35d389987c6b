namespace kvo.content;

/// <summary>Collects errors, so that everything else is still read.</summary>
public sealed class ContentErrors
{
    readonly List<ContentError> m_errors = [];

    public void Add(string file, int line, string message) => m_errors.Add(new ContentError(file, line, message));

    /// <exception cref="ContentException">Something was wrong.</exception>
    public void ThrowIfAny()
    {
        if (m_errors.Count > 0) throw new ContentException([.. m_errors.Distinct()]);
    }
}
