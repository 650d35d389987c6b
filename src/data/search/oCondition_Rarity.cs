/*
 * Carries a rarity to filter by, as text rather than as a number.
 */
namespace Filter;

public sealed class oCondition_Rarity : oConditionBase
{
    public string rarity = "";
}
