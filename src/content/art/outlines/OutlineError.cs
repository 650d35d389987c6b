namespace kvo.content.art.outlines;

/// <summary>One fault in the files that pictures are drawn from, with its place.</summary>
public sealed record OutlineError(string File, int Line, string Message)
{
    public override string ToString() => $"{File}:{Line}: {Message}";
}

/// <summary>All faults together, because nobody likes to mend ten of them in ten runs.</summary>
public sealed class OutlineException(IReadOnlyList<OutlineError> errors)
    : Exception(string.Join(Environment.NewLine, errors))
{
    public IReadOnlyList<OutlineError> Errors => errors;
}
