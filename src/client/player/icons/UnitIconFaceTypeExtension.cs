/*
 * Maps the kind of value in a unit icon's footer to the message for its caption; the text is
 * looked up on each call, not stored.
 */
namespace kvo.client.player;

public static class UnitIconFaceTypeExtension
{
    /// <summary>
    /// Kinds that are missing here, such as Name, Cost or StoryRewardCounter, get an empty label.
    /// Cost and SortieCost show the same number in UnitIcon, but only SortieCost has a caption. A
    /// new kind needs an entry only if a text should stand before its value.
    /// </summary>
    static readonly Dictionary<eUnitIconFaceType, eMessage> Labels = new()
    {
        [eUnitIconFaceType.Level] = eMessage.SORT_ICON_LABEL_LEVEL,
        [eUnitIconFaceType.PictureId] = eMessage.SORT_ICON_LABEL_ID,
        [eUnitIconFaceType.ExSkillLevel] = eMessage.SORT_ICON_LABEL_EX_SKILL_LEVEL,
        [eUnitIconFaceType.AwakingAbilityCount] = eMessage.SORT_ICON_LABEL_AWAKING_ABILITY_COUNT,
        [eUnitIconFaceType.HP] = eMessage.SORT_ICON_LABEL_HP,
        [eUnitIconFaceType.AttackPower] = eMessage.SORT_ICON_LABEL_ATTACK_POWER,
        [eUnitIconFaceType.DefensePower] = eMessage.SORT_ICON_LABEL_DEFENSE_POWER,
        [eUnitIconFaceType.MagicDefensePower] = eMessage.SORT_ICON_LABEL_MAGIC_DEFENSE_POWER,
        [eUnitIconFaceType.BlockCount] = eMessage.SORT_ICON_LABEL_BLOCK_COUNT,
        [eUnitIconFaceType.AttackRange] = eMessage.SORT_ICON_LABEL_ATTACK_RANGE,
        [eUnitIconFaceType.AttackSpeed] = eMessage.SORT_ICON_LABEL_ATTACK_SPEED,
        [eUnitIconFaceType.SortieCost] = eMessage.SORT_ICON_LABEL_SORTIE_COST,
    };

    /// <summary>The text before a value; empty for values without one.</summary>
    public static string GetLabel(this eUnitIconFaceType type) =>
        Labels.TryGetValue(type, out var message) ? cMessageExpand.GetText(message) : "";
}
