namespace ExpandComponent;

/// <summary>How far something was scrolled, to come back there.</summary>
public interface IScrollContext
{
    string Id { get; }

    /// <summary>The place as the scroll view counts it, from 0 to 1.</summary>
    Vector2 ScrollPosition { get; }

    void Update(ScrollView scrollView);
}
