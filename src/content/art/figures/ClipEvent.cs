namespace kvo.content.art.figures;

/// <summary>An event at a frame.</summary>
/// <param name="Number">The number of the effect.</param>
public sealed record ClipEvent(int Frame, string Name, string Text, int Number);
