namespace kvo.client.ui;

/// <summary>Marks the picture of a page that fills the whole screen behind everything else.</summary>
public sealed class PageScenery : Component;
