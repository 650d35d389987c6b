namespace ServerData;

/// <summary>Asked for the player's options, which his machine keeps by now.</summary>
public class GetOptionKeyValueRequest : RequestDataBase
{
    public GetOptionKeyValueRequest() => API = "qrb/fenzar/get";
}

public class GetOptionKeyValueResponse : ResponseDataBase;
