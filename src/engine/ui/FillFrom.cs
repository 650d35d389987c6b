namespace kvo.engine.ui;

/// <summary>Where a partly shown picture begins. <see cref="Clock"/> goes round from the top, clockwise.</summary>
public enum FillFrom { Left, Right, Bottom, Top, Clock }
