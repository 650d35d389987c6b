using System.Net;
using kvo.engine.web;

namespace Vantor.Sdk;

/// <summary>A reply without any conversion.</summary>
public sealed record RawResult(int statusCode, byte[] body);

/// <summary>The platform replied with an error status.</summary>
public sealed class HttpException : WebException
{
    public readonly RawResult result;

    public HttpException(WebReply reply) : base(reply.Error, null, WebExceptionStatus.ProtocolError, null)
    {
        if (reply.Status == 0) throw new ArgumentException("innerException must have HttpWebResponse");
        result = new RawResult(reply.Status, reply.Body);
    }
}
