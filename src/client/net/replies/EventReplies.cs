using kvo.api;

namespace ServerData;

public sealed class GetMissionsResponseData : ResponseDataBase;

public sealed class ReceiveMissionRewardsResponseData : ResponseDataBase
{
    public int[] receivedIds = [];

    /// <summary>The missions whose rewards couldn't be handed out.</summary>
    public int[] refusedIds = [];
}

public sealed class ConfirmGrowCharaResponseData : ResponseDataBase
{
    public int[]? achievedList;
    public ResourceOrder[]? alternativeList;
}

public sealed class BingoCampaignResponseData : ResponseDataBase
{
    public BingoInfo[] records = [];
}

public sealed class PlayBingoResponseData : ResponseDataBase
{
    public int open_index;
    public bool is_new_index;
    public BingoLineInfo[] complete_lines = [];
    public bool is_complete_bingo;
    public BingoInfo update_record = null!;

    internal void Set(int index, bool isNew, CompleteLine[]? lines, bool isComplete, BingoRecord record)
    {
        open_index = index;
        is_new_index = isNew;
        complete_lines = [.. (lines ?? []).Select(static line => new BingoLineInfo(line))];
        is_complete_bingo = isComplete;
        update_record = new BingoInfo(record);
    }
}

public sealed class ReceiveBingoRewardResponseData : ResponseDataBase
{
    public BingoInfo update_record = null!;
}
