namespace kvo.client.net;

/// <summary>A call to the server that came to nothing.</summary>
public sealed class ServerCallException(string message, Exception? inner = null) : Exception(message, inner);
