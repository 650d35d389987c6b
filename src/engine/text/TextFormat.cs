namespace kvo.engine.text;

/// <summary>The format of a letter, from the marks before it.</summary>
readonly record struct TextFormat(Color? Color, bool IsUnderlined, string? Link, float? Spacing, float Indent,
    bool IsIndentRate);

/// <summary>One shown letter. <see cref="Source"/> is its place in the written text.</summary>
struct Letter
{
    public int Character;
    public int Source;
    public int Format;
    public float X;
    public float Advance;

    public readonly bool IsBreak => Character == '\n';
}

/// <summary>Letters side by side. The width doesn't include spaces at the end.</summary>
readonly record struct TextLine(int First, int Count, float Width);
