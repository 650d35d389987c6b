namespace kvo.engine.input;

/// <summary>
/// Something that opens over the place where the player has just clicked. Its buttons ignore the second half of a
/// double click.
/// </summary>
public interface IOpened
{
    /// <summary>When it has opened; null before.</summary>
    float? OpenedAt { get; }
}
