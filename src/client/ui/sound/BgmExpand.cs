namespace kvo.client.ui;

/// <summary>The pieces of music, by occasion.</summary>
public enum eBgm
{
    None = 0, GachaPlay = 1002, GachaResult = 1003, Title = 1005, Download = 1007, Battle = 1013,
    BattleResult = 1015
}

public static class BgmExpand
{
    /// <summary>The number of a piece. Title and battle share one.</summary>
    public static int GetBGMId(this eBgm bgm) => bgm switch
    {
        eBgm.GachaPlay => 1002,
        eBgm.GachaResult => 1003,
        eBgm.Title or eBgm.Battle => 1013,
        eBgm.Download => 1004,
        eBgm.BattleResult => 1009,
        _ => 0,
    };
}
