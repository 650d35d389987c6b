namespace kvo.server.store;

/// <summary>The players were stored by a newer build, whose data this one can't read.</summary>
public sealed class NewerStoreException(string message) : IOException(message);
