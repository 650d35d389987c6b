using kvo.api;
using kvo.database;
using kvo.server.rules;

namespace kvo.server.players;

/// <summary>The units and support units of a player, and how they grow.</summary>
public sealed class UnitBox(Call call)
{
    /// <summary>The most awakening points that a unit can have.</summary>
    public int AwakeningCap => call.Data.Settings.GetData(ExtraDefine.Int.Game_UnitPrimalAbility_PersonalPointLimit);

    public PlayerUnit? OfCard(int card) => call.Player.Units.FirstOrDefault(unit => unit.card_id == card);

    public PlayerBom? SupportUnitOfCard(int card) =>
        call.Player.SupportUnits.FirstOrDefault(supportUnit => supportUnit.card_id == card);

    public PlayerUnit Add(int card) =>
        call.Player.Units.Put(Create(card, call.Player.Record.Change().NextInstance++, call.Now));

    public PlayerBom AddSupportUnit(int card) =>
        call.Player.SupportUnits.Put(
            new PlayerBom(call.Player.Record.Change().NextInstance++, card, 1, 1, call.Now, call.Now));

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
        (int)call.Data.Rarities[call.Data.UnitCards[unit.card_id].rarityId].maxLevel
            + call.Data.UnitRanks.GetData(unit.rank).addMaxLevel;

    /// <summary>
    /// Gives experience to a unit. Anything above the highest level of the present class is lost, because the next
    /// class would begin with it.
    /// </summary>
    /// <returns>How many levels were gained.</returns>
    public int Train(PlayerUnit unit, long experience)
    {
        int rarity = call.Data.UnitCards[unit.card_id].rarityId, before = unit.r_unit_lv, top = MaxLevel(unit);
        unit.t_exp =
            (int)Math.Min(unit.t_exp + experience, Math.Max(unit.t_exp, call.Data.UnitExperience.GetExp(rarity, top)));
        unit.r_unit_lv = Math.Clamp(call.Data.UnitExperience.GetLevel(rarity, unit.t_exp), before, top);
        return unit.r_unit_lv - before;
    }
}
