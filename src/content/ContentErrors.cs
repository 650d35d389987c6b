namespace kvo.content;

/// <summary>
/// Collects errors, so that everything else is still read. Several threads can add to them at the same time.
/// </summary>
public sealed class ContentErrors
{
    readonly Lock m_gate = new();
    readonly List<ContentError> m_errors = [];

    public int Count => m_errors.Count;

    public void Add(string file, int line, string message) => Add(new ContentPlace(file, line), message);

    public void Add(ContentPlace place, string message) => Add([new ContentError(place, message)]);

    /// <summary>
    /// Does something with a line of the content. Whatever goes wrong is reported with the place of this line, or with
    /// the one that the error itself names, so nobody has to guess which word stops the builder.
    /// </summary>
    /// <param name="work">Throws a <see cref="FormatException"/> that says what is wrong. If it only stumbles over a
    /// missing or an unknown word, that is reported as well. A full disk or memory isn't the fault of the line.</param>
    public void Try(ContentPlace place, Action work)
    {
        try
        {
            work();
        }
        catch (ContentException faults)
        {
            Add(faults.Errors);
        }
        catch (FormatException fault)
        {
            Add(place, fault.Message);
        }
        catch (Exception fault) when (fault is not (IOException or UnauthorizedAccessException or OutOfMemoryException))
        {
            Add(place, $"a word is missing, wrong or unknown ({fault.Message})");
        }
    }

    /// <exception cref="ContentException">Something was wrong.</exception>
    public void ThrowIfAny()
    {
        if (m_errors.Count > 0) throw new ContentException([.. m_errors.Distinct()]);
    }

    void Add(IEnumerable<ContentError> errors)
    {
        lock (m_gate) m_errors.AddRange(errors);
    }
}
