namespace kvo.server.store;

/// <summary>Another process has the players.</summary>
public sealed class StoreInUseException(string message, Exception cause) : IOException(message, cause);
