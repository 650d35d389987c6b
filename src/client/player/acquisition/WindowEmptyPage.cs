namespace kvo.client.player;

/// <summary>Stands before the pages of a layer while something else fills the screen.</summary>
public sealed class WindowEmptyPage : WindowCreatePage;
