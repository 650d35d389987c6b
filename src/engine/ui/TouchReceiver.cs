namespace kvo.engine.ui;

/// <summary>
/// Allows touches on the UI nodes below it. Without one, or while the nearest one above is disabled, nothing there can
/// be touched.
/// </summary>
public sealed class TouchReceiver : Component;
