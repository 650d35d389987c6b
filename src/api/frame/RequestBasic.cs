/*
 * Holds what a sender needs to know about a request. Path, method, protection, token need and
 * reply classes come from the subclass through the constructor, while response, HTTP status and
 * time limit are set afterwards. ProcessResponse hands over to the subclass's _ProcessResponse.
 */
using kvo.api.protection;

namespace KvoServerApiInterface.Core.Domain.System;

/// <summary>The common part of all requests. Nothing of it is written into the body.</summary>
public abstract class RequestBasic : IRequestOkv
{
    /// <summary>
    /// Null until RequestId is first read and again after RenewRequestId. The next read makes a new
    /// GUID, which stays until the next renewal.
    /// </summary>
    string? m_requestId;

    protected RequestBasic(string api, Type requestType, IReadOnlyDictionary<int, Type> responseTypes,
        string method, string? protection, bool isRequiredAuthToken)
    {
        API = api;
        RequestType = requestType;
        ResponseTypes = responseTypes;
        Method = method;
        // Any other word means Plain, also the empty one that the shorter constructor passes.
        CryptoProtocol =
            protection switch { "aes" => BodyProtection.Aes, "rsa" => BodyProtection.Rsa, _ => BodyProtection.Plain };
        IsRequiredAuthToken = isRequiredAuthToken;
    }

    protected RequestBasic(string api, Type requestType, IReadOnlyDictionary<int, Type> responseTypes)
        : this(api, requestType, responseTypes, "post", "", false) { }

    public string API { get; }
    public string? BasePath => null;
    public string Method { get; }
    public int CryptoProtocol { get; set; }
    public bool IsRequiredAuthToken { get; set; }
    public Type RequestType { get; }
    public IReadOnlyDictionary<int, Type> ResponseTypes { get; }
    public IResponseOkv? Response { get; set; }
    public int Timeout { get; set; }
    public long HttpStatusCode { get; set; }

    public string RequestId => m_requestId ??= Guid.NewGuid().ToString("N");

    public void RenewRequestId() => m_requestId = null;

    public virtual void ProcessResponse() => _ProcessResponse();

    protected abstract void _ProcessResponse();
}
