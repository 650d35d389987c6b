namespace kvo.battle;

/// <summary>A stage that can't be played. The message names it and what it lacks.</summary>
public sealed class StageException(string message) : Exception(message);
