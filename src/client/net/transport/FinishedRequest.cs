namespace kvo.client.net;

/// <summary>What is left to tell of a request when it is over: nothing that belongs to the player.</summary>
/// <param name="Path">The operation.</param>
/// <param name="Status">The status of the reply; 0 when none came.</param>
/// <param name="Bytes">The length of the reply as it travelled.</param>
public sealed record FinishedRequest(string Path, long Status, TimeSpan Time, int Bytes);
