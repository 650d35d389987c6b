using kvo.api;
using kvo.database;
using kvo.server.data;
using kvo.server.shop;

namespace kvo.server.players;

/// <summary>The player's own experience and the effects of a new rank.</summary>
public sealed class PlayerRank(PlayerState player, GameData data, StaminaMeter stamina, long now)
{
    public int Level => player.Experience.Value.level;

    public int FollowCap => (int)data.PlayerRanks[Level].followCap;

    public void Gain(int points)
    {
        if (points <= 0 || Level >= player.Experience.Value.level_cap) return;

        int before = Level;
        var record = player.Experience.Change();
        record.exp = (int)Math.Min(record.exp + (long)points, data.PlayerExperience.Table[(uint)record.level_cap]);
        for (int level = data.PlayerExperience.Table.GetLevel(record.exp); record.level < level;)
        {
            record.level++;
            stamina.RaiseCapacity((int)data.PlayerRanks[record.level].staminaCap);
        }
        if (Level > before) RankSales.Begin(player, data, now);
    }

    public static ExperienceModuleProp First(GameData data) =>
        new("experience", 0, 1, data.Settings.GetData(ExtraDefine.Int.Game_PlayerProp_InitPlayerRankCap));
}
