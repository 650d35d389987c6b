/*
 * Builds a player unit whose ability level is capped by the recipe of its card's first ability.
 */
namespace kvo.client.player;

/// <summary>A support unit: a deck has one beside its ten units.</summary>
public sealed class BomData : PlayerData
{
    public BomData(cUnitCard card, cJobData jobData, int skillLevel, int rank, int abilityLevel) : base(card, jobData, 0, card.skillId1, skillLevel, rank)
    {
        // Must be set before AbilityLevel, which it caps: with a maximum of 5, a given 7 becomes
        // 5.
        MaxAbilityLevel = AbilityDataBase.Instance.GetMaxLevel(GetFirstAbilityData()?.recipeId ?? 0);
        AbilityLevel = Math.Min(abilityLevel, MaxAbilityLevel);
    }

    public override eBattleObjectType ObjectType => eBattleObjectType.Player | eBattleObjectType.Token | eBattleObjectType.Bom;
    public override string FullName => Name;
    public int AbilityLevel { get; }
    public int MaxAbilityLevel { get; }
}
