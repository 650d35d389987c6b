namespace kvo.content;

/// <summary>A line of the content, as error messages name it.</summary>
public readonly record struct ContentPlace(string File, int Line)
{
    public override string ToString() => $"{File}:{Line}";
}
