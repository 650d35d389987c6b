using kvo.api.protection;

namespace kvo.client.net;

public sealed class PlainHttpClient(HttpExchange exchange) : HttpClientBase(exchange, BodyProtection.Plain)
{
    protected override byte[] CreateRequestBody() => Exchange.Payload;
}
