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

    ExpTable Table => call.Data.PlayerExperience.Table;

    public void Gain(int points)
    {
        if (points <= 0 || Level >= call.Player.Experience.Value.level_cap) return;

        var record = call.Player.Experience.Change();
        record.exp = (int)Math.Min(record.exp + (long)points, Table[(uint)record.level_cap]);
        Rise();
    }

    /// <summary>
    /// Applies the tables of ranks, which a new version of the game may have changed. Players whose rank takes more
    /// experience now get what is missing, because the client calculates the rank from it.
    /// </summary>
    public void FollowTables()
    {
        int least = Table[(uint)Level], capacity = StaminaCap(Level);
        if (call.Player.Experience.Value.exp < least) call.Player.Experience.Change().exp = least;
        if (call.Player.Stamina.Value.capacity != capacity) call.Player.Stamina.Change().capacity = capacity;
        Rise();
    }

    public ExperienceModuleProp First() =>
        new("experience", 0, 1, call.Data.Settings.GetData(ExtraDefine.Int.Game_PlayerProp_InitPlayerRankCap));

    void Rise()
    {
        int before = Level, reached = Table.GetLevel(call.Player.Experience.Value.exp);
        while (Level < reached)
        {
            call.Player.Experience.Change().level++;
            call.Stamina.RaiseCapacity(StaminaCap(Level));
        }
        if (Level > before) RankSales.Begin(call);
    }

    int StaminaCap(int rank) => (int)call.Data.PlayerRanks[rank].staminaCap;
}
