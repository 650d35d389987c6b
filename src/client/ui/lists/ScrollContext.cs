namespace ExpandComponent;

/// <summary>Remembers the scroll position of a tab.</summary>
public sealed class ScrollContext(string id) : IScrollContext, IEquatable<IScrollContext>
{
    public string Id { get; } = id
        ?? throw new ArgumentNullException(nameof(id), "ScrollContext's ID must not be null.");

    /// <summary>The position at which the tab was left. A new one begins at its upper left.</summary>
    public Vector2 ScrollPosition { get; private set; } = Vector2.UnitY;

    public void Update(ScrollView scrollView) => ScrollPosition = scrollView.NormalizedPosition;

    public bool Equals(IScrollContext? other) => other?.Id == Id;
    public override bool Equals(object? obj) => obj is IScrollContext other && Equals(other);
    public override int GetHashCode() => Id.GetHashCode();
}
