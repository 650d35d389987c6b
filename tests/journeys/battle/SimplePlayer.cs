using kvo.battle;
using kvo.server.rules;

namespace kvo.journeys;

/// <summary>Plays with units of different classes, and sends each to the first circle that accepts it.</summary>
sealed class SimplePlayer(GameSystem battle)
{
    static readonly int[] Cards = [4, 1, 57, 6, 2, 20, 3, 26, 24, 25];
    const int Level = 40;

    readonly List<CharacterStandbyData> m_coming =
        [.. battle.PlayerManager.StandbyPlayerController.StandbyDataList.Where(static unit => !unit.Data.IsBom)];

    /// <summary>Puts the units into the first deck of a player who has them.</summary>
    public static void Arrange(Call call)
    {
        var units = Cards.Select(card => call.Player.Units.First(unit => unit.card_id == card)).ToList();
        foreach (var unit in units)
        {
            long full = call.Data.UnitExperience.GetExp(call.Data.UnitCards[unit.card_id].rarityId, Level);
            call.Units.Train(unit, full - unit.t_exp);
        }

        string[] slots = [.. units.Select(static (unit, slot) => $"{slot}:{unit.instance_id}")];
        call.Player.Decks.Put(new("unit_deck", 1, "", slots));
    }

    /// <summary>Called from time to time. Sends units while the fight is going on.</summary>
    public void Think()
    {
        if (battle.Loop.Phase != eGamePhase.Main) return;

        foreach (var unit in m_coming.Where(static unit => unit.IsReady()))
        {
            var free = battle.SummonPointManager.Points.FirstOrDefault(point => point.CanSummon(unit.Data));
            if (free == null) continue;

            if (battle.Commands.CallSummonAction(unit.Index, free, default, isAddBattleMember: false))
                m_coming.Remove(unit);
            return;
        }
    }
}
