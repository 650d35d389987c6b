namespace kvo.api;

/// <summary>A part of some state, and whose state it is.</summary>
public interface IScoped<T> where T : class
{
    /// <summary>Whose state it is, such as "player@" and his code.</summary>
    string? Scope { get; }

    T? Data { get; }
}
