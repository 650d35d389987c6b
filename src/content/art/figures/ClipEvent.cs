namespace kvo.content.art.figures;

/// <summary>What the game hears at a frame.</summary>
public sealed record ClipEvent(int Frame, string Name, string Text);
