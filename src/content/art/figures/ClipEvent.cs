namespace kvo.content.art.figures;

/// <summary>What the game hears at a frame.</summary>
/// <param name="Number">Of the effect that is seen.</param>
public sealed record ClipEvent(int Frame, string Name, string Text, int Number);
