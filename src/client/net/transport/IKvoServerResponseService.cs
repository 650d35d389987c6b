namespace kvo.client.net;

/// <summary>Listens to all replies of the server.</summary>
public interface IKvoServerResponseService;
