using kvo.api;
using kvo.database;
using kvo.server.rules;
using kvo.server.shop;

namespace kvo.server.players;

/// <summary>The player's own experience and the effects of a new rank.</summary>
public sealed class PlayerRank(Call call)
{
    public int Level => call.Player.Experience.Value.level;

    public int FollowCap => (int)call.Data.PlayerRanks[Level].followCap;

    public void Gain(int points)
    {
        if (points <= 0 || Level >= call.Player.Experience.Value.level_cap) return;

        int before = Level;
        var record = call.Player.Experience.Change();
        record.exp =
            (int)Math.Min(record.exp + (long)points, call.Data.PlayerExperience.Table[(uint)record.level_cap]);
        for (int level = call.Data.PlayerExperience.Table.GetLevel(record.exp); record.level < level;)
        {
            record.level++;
            call.Stamina.RaiseCapacity((int)call.Data.PlayerRanks[record.level].staminaCap);
        }
        if (Level > before) RankSales.Begin(call);
    }

    public ExperienceModuleProp First() =>
        new("experience", 0, 1, call.Data.Settings.GetData(ExtraDefine.Int.Game_PlayerProp_InitPlayerRankCap));
}
