namespace kvo.client.player;

/// <summary>An empty page that covers the other pages of a layer while something else fills the screen.</summary>
public sealed class WindowEmptyPage : WindowCreatePage;
