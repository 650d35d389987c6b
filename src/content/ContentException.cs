namespace kvo.content;

/// <summary>All errors of the content together, so that they can be corrected in one go.</summary>
public sealed class ContentException(
    IReadOnlyList<ContentError> errors) : Exception(string.Join(Environment.NewLine, errors))
{
    public ContentException(ContentPlace place, string message) : this([new ContentError(place, message)])
    {
    }

    public IReadOnlyList<ContentError> Errors => errors;

    /// <summary>The error of a file without a line that everything else relies on.</summary>
    /// <param name="start">The first words of that line.</param>
    public static ContentException MissingLine(string file, string start) =>
        new(new ContentPlace(file, 1), $"there is no line \"{start}\"");
}
