namespace ServerData;

/// <summary>An old request for the player's options, which the machine keeps now.</summary>
public class GetOptionKeyValueRequest : RequestDataBase
{
    public GetOptionKeyValueRequest() => API = "qrb/fenzar/get";
}

public class GetOptionKeyValueResponse : ResponseDataBase;
