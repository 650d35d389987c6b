namespace kvo.content.art.outlines;

/// <summary>All errors together, so that they can be corrected in one go.</summary>
public sealed class OutlineException(IReadOnlyList<OutlineError> errors)
    : Exception(string.Join(Environment.NewLine, errors))
{
    public IReadOnlyList<OutlineError> Errors => errors;
}
