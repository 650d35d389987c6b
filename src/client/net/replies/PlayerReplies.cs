namespace ServerData;

public sealed class GetWalletsResponseData : ResponseDataBase;

public sealed class UpdateLoginBonusResponseData : ResponseDataBase
{
    public LoginBonusStatus[] sheets = [];
}

public sealed class FriendSearchResponseData : ResponseDataBase
{
    /// <summary>The player who was found; null when nobody has that code.</summary>
    public Friend? friend;
}

public sealed class GetPresentsResponseData : ResponseDataBase
{
    /// <summary>The token that asks for the next page; empty on the last one.</summary>
    public string? seqToken;
    public PresentItem[] items = [];
}

public sealed class OpenPresentsResponseData : ResponseDataBase
{
    public int[] successIds = [];
    public PlayerPresentReject[] reasons = [];
}
