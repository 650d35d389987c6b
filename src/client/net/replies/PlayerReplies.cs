namespace ServerData;

public sealed class GetWalletsResponseData : ResponseDataBase;

public sealed class UpdateLoginBonusResponseData : ResponseDataBase
{
    public LoginBonusStatus[] sheets = [];
}

public sealed class FriendSearchResponseData : ResponseDataBase
{
    /// <summary>Nobody has that code.</summary>
    public Friend? friend;
}

public sealed class GetPresentsResponseData : ResponseDataBase
{
    /// <summary>Asks for the next page; empty on the last.</summary>
    public string? seqToken;
    public PresentItem[] items = [];
}

public sealed class OpenPresentsResponseData : ResponseDataBase
{
    public int[] successIds = [];
    public PlayerPresentReject[] reasons = [];
}
