namespace kvo.client.net;

/// <summary>Listens to all that comes back from the server. Nobody asks it anything.</summary>
public interface IKvoServerResponseService;
