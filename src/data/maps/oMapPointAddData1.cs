/*
 * Carries what a stage changes about one circle, chosen by PointId. Treasures and abilities have
 * the same element type but stay in separate lists, and both start empty, so a change can fill one
 * without the other.
 */
namespace kvo.database;

public sealed class oMapPointAddData1
{
    int m_pointId;
    bool m_sealed;
    bool m_hidden;
    eTreasureBoxRarity m_treasureRarity;
    List<oMapAbilityData1> m_treasures = [];
    eSpecialPointCategory m_specialPointCategory;
    List<oMapAbilityData1> m_abilities = [];

    public int PointId => m_pointId;
    public bool Sealed => m_sealed;
    public bool Hidden => m_hidden;
    public eTreasureBoxRarity TreasureRarity => m_treasureRarity;
    public IReadOnlyList<oMapAbilityData1> Treasures => m_treasures;
    public eSpecialPointCategory SpecialPointCategory => m_specialPointCategory;
    public IReadOnlyList<oMapAbilityData1> Abilities => m_abilities;
}
