namespace kvo.client.net;

/// <summary>The reason why a call to the server has failed.</summary>
public sealed class ServerCallException(string message, Exception? inner = null) : Exception(message, inner);
