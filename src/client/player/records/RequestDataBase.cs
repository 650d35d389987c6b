/*
 * Gives IRequestOkv neutral defaults that derived requests override or set, as the option requests
 * set API in their constructors. The request's id is made when it is first read.
 */
using KvoServerApiInterface.Core.Domain.System;

namespace ServerData;

/// <summary>An older kind of request, which has no form on the wire: it can't be sent.</summary>
public class RequestDataBase : IRequestOkv
{
    string? m_requestId;

    public virtual string API { get; set; } = "";
    public virtual string? BasePath => null;
    public virtual string Method => "post";
    public virtual int CryptoProtocol => 0;
    public virtual bool IsRequiredAuthToken => false;
    public virtual IReadOnlyDictionary<int, Type> ResponseTypes => new Dictionary<int, Type>();
    public virtual IResponseOkv? Response { get; set; }
    public virtual long HttpStatusCode { get; set; }
    public virtual int Timeout { get; set; }
    /// <summary>
    /// Stays the same on repeated reads until RenewRequestId drops it; the next read then makes
    /// another.
    /// </summary>
    public string RequestId => m_requestId ??= Guid.NewGuid().ToString("N");

    public void RenewRequestId() => m_requestId = null;

    public virtual void ProcessResponse() { }
}
