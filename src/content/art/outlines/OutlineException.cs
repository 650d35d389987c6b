namespace kvo.content.art.outlines;

/// <summary>All faults together, because nobody likes to mend ten of them in ten runs.</summary>
public sealed class OutlineException(IReadOnlyList<OutlineError> errors)
    : Exception(string.Join(Environment.NewLine, errors))
{
    public IReadOnlyList<OutlineError> Errors => errors;
}
