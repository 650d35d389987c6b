/*
 * Turns the quest's member and NPC rows into player data and puts the NPCs on the field. CreateNPC
 * finds the circle for each row and hands both to PlaceNPC, which adds the unit and then sets its
 * flags. CreateField must have added the circles before.
 */
namespace kvo.battle;

/// <summary>The characters that a quest brings for the player.</summary>
public sealed partial class MapManager
{
    /// <summary>Those who are added to the player's team.</summary>
    public IEnumerable<PlayerData> CreateBattleMemberPlayerDataList() =>
        (m_battle.Setup.Tables.BattleMemberTable.GetGroupData(Quest.battleMemberId)?.dataList ?? [])
            .Select(member => member.IsToken
                ? m_battle.Setup.Tables.CreateTokenData(member) : m_battle.Setup.Tables.CreatePlayerData(member))
            .OfType<PlayerData>();

    /// <summary>Those who are placed on the field.</summary>
    public IEnumerable<PlayerData> CreateNPCPlayerDataList() =>
        NPCs.Select(m_battle.Setup.CreateNPC).OfType<PlayerData>();

    List<cBattleNPCData> NPCs => m_battle.Setup.Tables.BattleNPCTable.GetGroupData(Quest.battleNPCId)?.dataList ?? [];

    /// <summary>Places them on their circles.</summary>
    public void CreateNPC()
    {
        // NPCs turns a missing group into an empty list, so only this lookup reports it; an id of
        // 0 or less passes silently.
        if (Quest.battleNPCId > 0 && m_battle.Setup.Tables.BattleNPCTable.GetGroupData(Quest.battleNPCId) is null)
            Log.Error($"battle npc not found. id:{Quest.battleNPCId}");

        foreach (var npc in NPCs)
        {
            // The pattern also fails for a circle with IsSummoned set, so a taken circle logs the
            // same error as a missing one.
            if (m_battle.SummonPointManager.GetSummonPoint(npc.summonPointId) is { IsSummoned: false } point)
                PlaceNPC(npc, point);
            else Log.Error($"battle npc summon point not found. id:{npc.summonPointId}");
        }
    }

    /// <summary>Places a character, unless the circle refuses it.</summary>
    public void PlaceNPC(cBattleNPCData npc, SummonPoint point)
    {
        // Missing data or a refusal ends this without a log entry.
        if (m_battle.Setup.CreateNPC(npc) is not { } data || !point.CanSummon(data)) return;
        if (m_battle.PlayerManager.AddBattleObject(new CreateElementPlayerData(data, point)) is not { } unit) return;

        // Code that runs inside AddBattleObject doesn't see these values yet.
        unit.DeadCoreDamage = npc.deadCoreDamage;
        unit.IsEvacuateBan = true;
        unit.IsNPC = true;
        unit.IsMoveBan = npc.moveBan;
        data.IsLookAtRight = !npc.lookAtLeft;
        unit.SetLookAtRight(data.IsLookAtRight);
    }
}
