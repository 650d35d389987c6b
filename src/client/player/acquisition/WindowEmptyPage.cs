namespace kvo.client.player;

/// <summary>An empty page that stands before the others of a layer while something else fills the screen.</summary>
public sealed class WindowEmptyPage : WindowCreatePage;
