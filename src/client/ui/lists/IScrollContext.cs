namespace ExpandComponent;

/// <summary>The scroll position of a view, to restore it later.</summary>
public interface IScrollContext
{
    string Id { get; }

    /// <summary>The position in the view's own units, from 0 to 1.</summary>
    Vector2 ScrollPosition { get; }

    void Update(ScrollView scrollView);
}
