namespace kvo.server.store;

/// <summary>Another process is using the players' file.</summary>
public sealed class StoreInUseException(string message, Exception cause) : IOException(message, cause);
