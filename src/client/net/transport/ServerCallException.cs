namespace kvo.client.net;

/// <summary>Says why a call to the server came to nothing.</summary>
public sealed class ServerCallException(string message, Exception? inner = null) : Exception(message, inner);
