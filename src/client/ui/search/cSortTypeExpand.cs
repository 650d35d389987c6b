/*
 * Maps each eSortType to its texts, category and icon through one table, and adds the rules for
 * default orders and tie-breaking keys. The public methods are extensions that read a single
 * property of the row found by Of, so a type without a row gets defaults instead of an exception.
 * The sort part of WindowPageFilter takes its button texts from here, and also the keys and orders
 * it sets when the player picks a main key.
 */
namespace Filter;

/// <summary>The texts and icons of all sort keys on the search page.</summary>
public static class cSortTypeExpand
{
    /// <param name="Content">The text on a button.</param>
    /// <param name="Caption">The text beside a switch, for keys that come before all others.</param>
    /// <param name="Icon">The value that units' icons show while the list is sorted by this key.</param>
    sealed record Kind(
        eMessage? Content = null, eSortCategory Category = eSortCategory.BasicInfo, eMessage? Caption = null,
        eUnitIconFaceType Icon = eUnitIconFaceType.Level);

    /// <summary>
    /// Stands in for types that the table lacks: empty texts, the category BasicInfo and the icon
    /// value Level.
    /// </summary>
    static readonly Kind Unknown = new();

    /// <summary>
    /// A row names only what differs from the defaults of Kind, so Rarity gets BasicInfo and the
    /// Level icon without saying so. A key has either a button text or a caption. Those with a
    /// caption pass null as their content, and their GetContentText is empty.
    /// </summary>
    static readonly Dictionary<eSortType, Kind> Kinds = new()
    {
        [eSortType.Rarity] = new(eMessage.SORT_RARITY_TITLE),
        [eSortType.Attribute] = new(eMessage.SORT_ATTRIBUTE_TITLE),
        [eSortType.Class] = new(eMessage.SORT_CLASS_TITLE),
        [eSortType.Level] = new(eMessage.SORT_LEVEL_TITLE),
        [eSortType.Rank] = new(eMessage.SORT_RANK_TITLE),
        [eSortType.Get] = new(eMessage.SORT_GET_TITLE),
        [eSortType.Reinforce] = new(eMessage.SORT_REINFORCE_TITLE),
        [eSortType.Type] = new(eMessage.SORT_TYPE_TITLE),
        [eSortType.Id] = new(eMessage.SORT_ID_TITLE, Icon: eUnitIconFaceType.PictureId),
        [eSortType.Login] = new(eMessage.SORT_LOGIN),
        [eSortType.UserRank] = new(eMessage.SORT_USERRANK),
        [eSortType.Name] = new(eMessage.SORT_NAME, Icon: eUnitIconFaceType.Name),
        [eSortType.HP] = new(eMessage.SORT_HP, eSortCategory.Ability, Icon: eUnitIconFaceType.HP),
        [eSortType.AttackPower] =
            new(eMessage.SORT_ATTACK_POWER, eSortCategory.Ability, Icon: eUnitIconFaceType.AttackPower),
        [eSortType.DefensePower] =
            new(eMessage.SORT_DEFENSE_POWER, eSortCategory.Ability, Icon: eUnitIconFaceType.DefensePower),
        [eSortType.MagicDefensePower] =
            new(eMessage.SORT_MAGIC_DEFENSE_POWER, eSortCategory.Ability, Icon: eUnitIconFaceType.MagicDefensePower),
        [eSortType.BlockCount] =
            new(eMessage.SORT_BLOCK_COUNT, eSortCategory.Ability, Icon: eUnitIconFaceType.BlockCount),
        [eSortType.AttackRange] =
            new(eMessage.SORT_ATTACK_RANGE, eSortCategory.Ability, Icon: eUnitIconFaceType.AttackRange),
        [eSortType.AttackSpeed] =
            new(eMessage.UNIT_ATTACK_SPEED, eSortCategory.Ability, Icon: eUnitIconFaceType.AttackSpeed),
        [eSortType.SortieCost] =
            new(eMessage.SORT_SORTIE_COST, eSortCategory.Ability, Icon: eUnitIconFaceType.SortieCost),
        [eSortType.ExSkillLevel] = new(eMessage.SORT_EX_SKILL_LEVEL, Icon: eUnitIconFaceType.ExSkillLevel),
        [eSortType.AwakingAbilityCount] =
            new(eMessage.SORT_AWAKING_ABILITY_COUNT, Icon: eUnitIconFaceType.AwakingAbilityCount),
        [eSortType.DeckState] = new(null, eSortCategory.Other, eMessage.SORT_DECK_STATE),
        [eSortType.Acquired] = new(null, eSortCategory.Other, eMessage.SORT_ACQUIRED),
        [eSortType.PossCount] = new(eMessage.SORT_POSS_COUNT),
        [eSortType.Remaining] = new(null, eSortCategory.Other, eMessage.SORT_REMAINING),
        [eSortType.Availability] = new(null, eSortCategory.Other, eMessage.SORT_SUBSKILL_RESTRICTION),
    };

    public static eSortCategory GetCategory(this eSortType type) => Of(type).Category;

    /// <summary>
    /// Tie-breaking keys get this order whatever the player chose for the main key. With HP
    /// ascending, HP has priority 0, Rarity follows with priority 1 in descending order, and Id
    /// with priority 2 in ascending order. Resetting the buttons also applies it to the main key.
    /// </summary>
    public static eSortOrder GetDefaultOrder(this eSortType type) =>
        type is eSortType.Id or eSortType.Name ? eSortOrder.Ascending : eSortOrder.Descending;

    /// <summary>The keys that break ties, in order.</summary>
    public static IEnumerable<eSortType> GetSubSortTypes(this eSortType type) => type switch
    {
        eSortType.Rarity => [eSortType.Id],
        eSortType.Class or eSortType.Level or eSortType.Get or eSortType.Id => [eSortType.Rarity],
        _ => [eSortType.Rarity, eSortType.Id],
    };

    public static string GetContentText(this eSortType type) => Text(Of(type).Content);
    /// <summary>
    /// MakePriorSwitch asks for this on keys with a negative priority. A key without a caption,
    /// such as HP, would leave the label beside its switch empty.
    /// </summary>
    public static string GetCaption(this eSortType type) => Text(Of(type).Caption);
    public static eUnitIconFaceType GetIconInfo(this eSortType type) => Of(type).Icon;

    /// <summary>
    /// The fallback means that a new sort type without a row raises no error and shows up only as a
    /// button without text.
    /// </summary>
    static Kind Of(eSortType type) => Kinds.GetValueOrDefault(type, Unknown);

    /// <summary>
    /// The text is fetched at each call, so the table holds message ids and not finished strings.
    /// </summary>
    static string Text(eMessage? message) => message is { } id ? cMessageExpand.GetText(id) : "";
}
