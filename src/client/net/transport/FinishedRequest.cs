namespace kvo.client.net;

/// <summary>What is known of a request when it is over. It holds no data of the player.</summary>
/// <param name="Path">The operation.</param>
/// <param name="Status">The status of the reply; 0 when there was none.</param>
/// <param name="Bytes">The length of the reply as it was transferred.</param>
public sealed record FinishedRequest(string Path, long Status, TimeSpan Time, int Bytes);
