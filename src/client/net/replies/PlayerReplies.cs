using kvo.api;

namespace ServerData;

public sealed class GetWalletsResponseData : ResponseDataBase;

public sealed class UpdateLoginBonusResponseData : ResponseDataBase
{
    public List<LoginBonusStatus> sheets = [];
}

public sealed class GetSkinAllResponseData : ResponseDataBase
{
    public SkinItem[]? skins;
}

/// <summary>A unit as it is after it has grown.</summary>
public sealed class UnitResponseData : ResponseDataBase
{
    public PlayerUnit unit = null!;
}

public sealed class FriendSearchResponseData : ResponseDataBase
{
    /// <summary>Nobody has that code.</summary>
    public Friend? friend;
}

public sealed class GetPresentsResponseData : ResponseDataBase
{
    public List<PresentItem> items = [];
}

public sealed class OpenPresentsResponseData : ResponseDataBase
{
    public int[] successIds = [];
    public PlayerPresentReject[] reasons = [];
}
