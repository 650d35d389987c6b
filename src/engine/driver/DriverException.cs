namespace kvo.engine.driver;

/// <summary>The game didn't do what its driver expected.</summary>
public sealed class DriverException(string message) : Exception(message);
