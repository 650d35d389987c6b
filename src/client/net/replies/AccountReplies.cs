namespace ServerData;

public sealed class AppEndpointConfigResponse : ResponseDataBase
{
    /// <summary>The game server to use from now on.</summary>
    public string gapi_ep = "";
}

public sealed class GetAssetBundleVersionResponse : ResponseDataBase
{
    public string ab_version = "";
}

public sealed class CheckMaintenanceResponse : ResponseDataBase
{
    public bool is_maintenance;

    /// <summary>Whether the game isn't open to players yet.</summary>
    public bool is_before_download;
}

public sealed class HandshakeResponse : ResponseDataBase
{
    public string token = "";
}

public sealed class IssueClientCredentialResponse : ResponseDataBase
{
    public string id = "";
    public string pwd = "";
}

/// <summary>
/// The values of a login are stored in <see cref="kvo.client.net.Configuration"/>. The caller only learns that it was
/// successful.
/// </summary>
public sealed class LoginByClientCredentialResponse : ResponseDataBase;

public sealed class IssueDataLinkPasswordResponseData : ResponseDataBase;

public sealed class ConfirmDataLinkPasswordResponseData : ResponseDataBase
{
    public bool success;
    public string playerCode = "";
    public string nickname = "";
    public int rank;
    public long loginAt;

    /// <summary>The message for the player if the request was refused.</summary>
    public eMessage rejectedReason;
}

public sealed class ExecDataLinkPasswordResponseData : ResponseDataBase;

public sealed class UseSerialCodeResponseData : ResponseDataBase
{
    public string? campaignCode;

    /// <summary>The message for the player if the code was refused; 0 if it was accepted.</summary>
    public eMessage error;
}
