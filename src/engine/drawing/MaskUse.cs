namespace kvo.engine.drawing;

/// <summary>What the sprite masks of the same group do to a picture.</summary>
public enum MaskUse { None, Inside, Outside }
