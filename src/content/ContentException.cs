namespace kvo.content;

/// <summary>All errors of the content together, so that they can be corrected in one go.</summary>
public sealed class ContentException(
    IReadOnlyList<ContentError> errors) : Exception(string.Join(Environment.NewLine, errors))
{
    public ContentException(ContentPlace place, string message) : this([new ContentError(place, message)])
    {
    }

    public IReadOnlyList<ContentError> Errors => errors;
}
