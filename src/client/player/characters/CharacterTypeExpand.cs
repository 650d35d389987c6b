/*
 * Adds static lookups to CharacterType: rarities come from the game's rarity table, damage rates
 * from ExtraDefine settings, and a result without advantage or disadvantage leaves damage
 * unchanged.
 */
namespace kvo.client.player;

/// <summary>What the kinds of characters mean by the game's tables.</summary>
public static class CharacterTypeExpand
{
    extension(CharacterType)
    {
        public static Rarity GetRarityData(CharacterType.RarityType rarity) => GameDataFactory.Instance.RarityTable[rarity];

        /// <summary>By which damage is multiplied.</summary>
        public static float GetAttributeRate(CharacterType.AttributeResult attributeResult) => attributeResult switch
        {
            CharacterType.AttributeResult.Advantage => Percent(ExtraDefine.Int.Game_PlayerProp_AdvantageAttributeRate),
            CharacterType.AttributeResult.Disadvantage => Percent(ExtraDefine.Int.Game_PlayerProp_DisadvantageAttributeRate),
            _ => 1f,
        };
    }

    /// <summary>
    /// The settings are whole percentages; dividing by a float keeps the fraction, so 150 becomes
    /// 1.5.
    /// </summary>
    static float Percent(ExtraDefine.Int key) => ExtraDefine.GetDefineData(key) / 100f;
}
