using kvo.api;
using kvo.database;
using kvo.server.data;

namespace kvo.server.players;

/// <summary>The units and support units of a player, and how they grow.</summary>
public sealed class UnitBox(PlayerState player, GameData data, long now)
{
    /// <summary>The most awakening points that a unit can have.</summary>
    public int AwakeningCap => data.Settings.GetData(ExtraDefine.Int.Game_UnitPrimalAbility_PersonalPointLimit);

    public PlayerUnit? OfCard(int card) => player.Units.FirstOrDefault(unit => unit.card_id == card);

    public PlayerBom? SupportUnitOfCard(int card) =>
        player.SupportUnits.FirstOrDefault(supportUnit => supportUnit.card_id == card);

    public PlayerUnit Add(int card) => player.Units.Put(Create(card, player.Record.Change().NextInstance++, now));

    public PlayerBom AddSupportUnit(int card) =>
        player.SupportUnits.Put(new PlayerBom(player.Record.Change().NextInstance++, card, 1, 1, now, now));

    public static PlayerUnit Create(int card, int instance, long now) => new()
    {
        instance_id = instance,
        card_id = card,
        r_unit_lv = 1,
        exskill_lv = 1,
        exskill_lv_2 = 1,
        exskill_lv_3 = 1,
        primary_exskill = 1,
        rental_exskill = 1,
        gear_set = new GearSet(),
        gear_history = [],
        upa = new PlayerUnitUpa(0, 0, []),
        aa = new PlayerUnitAa(),
        created_at = now,
        updated_at = now,
    };

    public int MaxLevel(PlayerUnit unit) =>
        (int)data.Rarities[data.UnitCards[unit.card_id].rarityId].maxLevel
            + data.UnitRanks.GetData(unit.rank).addMaxLevel;

    /// <summary>
    /// Gives experience to a unit. Anything above the highest level of the present class is lost, because the next
    /// class would begin with it.
    /// </summary>
    /// <returns>How many levels were gained.</returns>
    public int Train(PlayerUnit unit, long experience)
    {
        int rarity = data.UnitCards[unit.card_id].rarityId, before = unit.r_unit_lv, top = MaxLevel(unit);
        unit.t_exp =
            (int)Math.Min(unit.t_exp + experience, Math.Max(unit.t_exp, data.UnitExperience.GetExp(rarity, top)));
        unit.r_unit_lv = Math.Clamp(data.UnitExperience.GetLevel(rarity, unit.t_exp), before, top);
        return unit.r_unit_lv - before;
    }
}
