namespace kvo.engine.drawing;

public static class SortingLayer
{
    public const int Default = 0;

    /// <summary>The layer in front of all others, for what covers the whole screen.</summary>
    public const int ScreenCover = 100;
}
