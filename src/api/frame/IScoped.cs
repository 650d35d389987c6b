namespace kvo.api;

/// <summary>A part of a state, with its owner.</summary>
public interface IScoped<T> where T : class
{
    /// <summary>The owner of the state, such as "player@" and the player's code.</summary>
    string? Scope { get; }

    T? Data { get; }
}
