namespace kvo.engine.ui;

/// <summary>Nothing below it shows or can be touched outside of its rectangle.</summary>
public sealed class RectMask : Component;
