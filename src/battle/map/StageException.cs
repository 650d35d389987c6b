namespace kvo.battle;

/// <summary>A stage can't be played: the message names it, and what it lacks.</summary>
public sealed class StageException(string message) : Exception(message);
