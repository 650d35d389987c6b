/*
 * Carries a gear rarity as text, in a type separate from oCondition_Rarity.
 */
namespace Filter;

public sealed class oCondition_GearRarity : oConditionBase
{
    public string rarity = "";
}
