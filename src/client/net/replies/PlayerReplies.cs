namespace ServerData;

public sealed class GetWalletsResponseData : ResponseDataBase;

public sealed class UpdateLoginBonusResponseData : ResponseDataBase
{
    public LoginBonusStatus[] sheets = [];
}

public sealed class FriendSearchResponseData : ResponseDataBase
{
    /// <summary>The player with the code that was asked for; null if there is none.</summary>
    public Friend? friend;
}

public sealed class GetPresentsResponseData : ResponseDataBase
{
    /// <summary>The token with which the next page is requested; empty on the last page.</summary>
    public string? seqToken;
    public PresentItem[] items = [];
}

public sealed class OpenPresentsResponseData : ResponseDataBase
{
    public int[] successIds = [];
    public PlayerPresentReject[] reasons = [];
}
