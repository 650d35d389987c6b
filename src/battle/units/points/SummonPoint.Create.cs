/*
 * Builds a circle from its row in the layout, its place and the stage's additions, and fills its
 * edges and both ability lists before the caller gets it.
 */
namespace kvo.battle;

/// <summary>Creates circles from the files of the map.</summary>
public sealed partial class SummonPoint
{
    /// <param name="place">Its point in field units.</param>
    /// <param name="additions">The stage's changes to the circles of its layout.</param>
    public static SummonPoint Create(
        GameSystem battle, oMapSummonPointData row, cMapPointData1 place, IReadOnlyList<oMapPointAddData1> additions)
    {
        // The first entry with this id counts; without one the circle is open, visible and has no
        // treasure rarity.
        var addition = additions.FirstOrDefault(change => change.PointId == row.PointId);
        var point = new SummonPoint(battle, row.PointId, row.SummonType, place)
        {
            AttributeIds = row.AttributeIds,
            IsSealed = addition?.Sealed ?? false,
            IsHide = addition?.Hidden ?? false,
            SpecialPointCategory = addition?.SpecialPointCategory ?? eSpecialPointCategory.None,
            TreasureRarity = addition?.TreasureRarity ?? eTreasureBoxRarity.None,
        };
        foreach (int edge in row.Edge) point.AddEdgePoint(edge);
        foreach (var ability in addition?.Abilities ?? []) point.AddAbility(point.m_ability, ability, ability.Trig);
        // The row's own trigger isn't read here, because FindTreasure loads this list with
        // GetTreasure.
        foreach (var treasure in addition?.Treasures ?? [])
            point.AddAbility(point.m_treasureAbility, treasure, Trigger.GetTreasure);
        return point;
    }

    void AddAbility(List<Ability> abilities, oMapAbilityData1 row, Trigger timing)
    {
        // An id that the table doesn't know adds nothing, and the circle is created without that
        // ability.
        if (battle.Setup.Tables.SummonPointTable.GetData(row.AbiId) is { } ability)
            abilities.Add(Ability.Create(ability, row.Params, timing, row.Patt));
    }
}
