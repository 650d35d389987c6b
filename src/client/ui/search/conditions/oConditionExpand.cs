/*
 * Gives each type of filter condition its test, its button text and its icon path through one
 * table of functions. The public extensions look up the row's runtime type in Kinds and call the
 * matching function, and FilterCondition reaches its test this way. Of adapts functions written
 * for one condition and one kind of entry to the common base types. Names, icons and rarity ids
 * come from data tables that are read from the cache at each call, not when Kinds is built.
 */
namespace Filter;

/// <summary>
/// Which entries each kind of condition accepts, and how its button looks. Entries of other kinds never match.
/// </summary>
public static class oConditionExpand
{
    sealed record Kind(
        Func<oConditionBase, ISortData, bool> IsMatch, Func<oConditionBase, string> Text,
        Func<oConditionBase, string> Icon);

    /// <summary>
    /// The keys are compared with the Key of a present condition. One that isn't listed here gives
    /// a button without text.
    /// </summary>
    static readonly Dictionary<string, eMessage> PresentTexts = new()
    {
        ["Present_Stone"] = eMessage.FILTER_PRESENT_STONE,
        ["Present_Gold"] = eMessage.FILTER_PRESENT_GOLD,
        ["Present_Equip"] = eMessage.FILTER_PRESENT_EQUIP,
        ["Present_Rein"] = eMessage.FILTER_PRESENT_REIN_ITEM,
        ["Present_SubSkill"] = eMessage.FILTER_PRESENT_ATTACH_SKILL,
        ["Present_Other"] = eMessage.FILTER_PRESENT_OTHER,
    };

    /// <summary>
    /// The lookups use the exact runtime type, so a condition type without a row throws, and so
    /// would a subclass of a listed one. A unit whose SummonType is All passes the filter for each
    /// placement. For presents, Array.Find returns the first keyword that begins the reward's id,
    /// or null. With m_isInclude true a hit is accepted; with false only a present without a hit
    /// is. Given the keyword "ab", the id "ab1" passes the first kind and "cd1" the second.
    /// </summary>
    static readonly Dictionary<Type, Kind> Kinds = new()
    {
        [typeof(oCondition_Attribute)] = Of<oCondition_Attribute, IFilteredUnit>(
            static (row, unit) => unit.AttributeId == row.attribute,
            static row => AttributeOf(row)?.Name ?? "", static row => AttributeOf(row)?.GetTypeIconPath() ?? ""),
        [typeof(oCondition_Class)] = Of<oCondition_Class, IFilteredUnit>(
            static (row, unit) => Jobs?.GetData(unit.ClassId)?.system_id == row.classSystemId,
            static row => Jobs?.GetDataSystemId(row.classSystemId)?.name ?? "",
                static row => CharacterType.GetJobIconPath(row.classIdForUI)),
        [typeof(oCondition_Rarity)] = Of<oCondition_Rarity, IFilteredUnit>(
            static (row, unit) => RarityOf(row)?.id == unit.Rarity,
            static row => RarityOf(row)?.name ?? "", static row => RarityOf(row)?.GetLogoPath() ?? ""),
        [typeof(oCondition_GearRarity)] = Of<oCondition_GearRarity, IFilteredGear>(
            static (row, gear) => RarityOf(row)?.id == gear.Rarity,
            static row => RarityOf(row)?.name ?? "", static row => RarityOf(row)?.GetLogoPath() ?? ""),
        [typeof(oCondition_HitType)] = Of<oCondition_HitType, IFilteredUnit>(
            static (row, unit) =>
                (int)unit.HitType == row.hitType, static row => ((eDamageCalcType)row.hitType).GetHitTypeText()),
        [typeof(oCondition_Lock)] = Of<oCondition_Lock, IFilteredUnit>(
            static (row, unit) => unit.IsLocked == row.lockFlg, static row => row.lockFlg ? "ロック" : "アンロック"),
        [typeof(oCondition_MoveType)] = Of<oCondition_MoveType, IFilteredUnit>(
            static (row, unit) => (int?)unit.MoveType == row.moveType, static row => Message(row.moveType switch
            {
                1 => eMessage.FILTER_MOVE_TYPE_GROUND,
                2 => eMessage.FILTER_MOVE_TYPE_FLY,
                _ => eMessage.FILTER_MOVE_TYPE_NONE,
            })),
        [typeof(oCondition_SummonPoint)] = Of<oCondition_SummonPoint, IFilteredUnit>(
            static (row, unit) => unit.SummonType == eSummonPointType.All || unit.SummonType == row.summonPoint,
            static row => row.summonPoint.GetText(), static row => row.summonPoint.GetIconPath()),
        [typeof(oCondition_TeamSet)] = Of<oCondition_TeamSet, IFilteredUnit>(
            static (row, unit) => unit.IsInDeck == row.setFlg, static row => row.setFlg ? "編成中" : "未編成"),
        [typeof(oCondition_PresentItem)] = Of<oCondition_PresentItem, IFilteredPresent>(
            static (row, present) => row.m_isInclude != string.IsNullOrEmpty(Array.Find(
                row.m_keyWords, word => present.RewardResourceId.StartsWith(word, StringComparison.Ordinal))),
            static row => PresentTexts.TryGetValue(row.Key, out var message) ? Message(message) : ""),
    };

    /// <summary>
    /// The test of a row runs only if the entry has the interface named there, so a present
    /// condition that excludes keywords still rejects a unit.
    /// </summary>
    public static bool IsMatch(this oConditionBase row, ISortData data) => Kinds[row.GetType()].IsMatch(row, data);
    public static string GetButtonMessage(this oConditionBase row) => Kinds[row.GetType()].Text(row);

    /// <summary>The picture of a condition's button; empty when it has none.</summary>
    public static string GetIconPath(this oConditionBase row) => Kinds[row.GetType()].Icon(row);

    static cJobDataTable? Jobs => Table<cJobDataTable>("job_data.asset");

    /// <summary>
    /// A null from the table or the row ends in an empty name and icon path.
    /// </summary>
    static AttributeData? AttributeOf(oCondition_Attribute row) =>
        Table<AttributeDataTable>("attr_list.asset")?.GetData(row.attribute);
    /// <summary>
    /// The condition's number is only the key into the table; the entry is compared with the id of
    /// the row found. If none is found, the id is null and no unit matches.
    /// </summary>
    static Rarity? RarityOf(oCondition_Rarity row) => Table<RarityTable>("unit_rarity.asset")?[row.rarity];
    /// <summary>
    /// Gear has a table of its own, and the type of the condition picks the overload. The same
    /// number can therefore lead to different rarities for units and gear.
    /// </summary>
    static Rarity? RarityOf(oCondition_GearRarity row) => Table<RarityTable>("gear_rarity.asset")?[row.rarity];

    static T? Table<T>(string name) where T : class => DataBaseManager.Instance.LoadFromCache<T>(name);

    static string Message(eMessage message) => cMessageExpand.GetText(message);

    /// <summary>
    /// The pattern test turns a null entry or one of another kind into false before isMatch runs.
    /// The casts hold only while TRow is the type under which the result is stored in Kinds, so
    /// both have to be changed together. Without an icon function the path is empty.
    /// </summary>
    static Kind Of<TRow, TData>(
        Func<TRow, TData, bool> isMatch, Func<TRow, string> text, Func<TRow, string>? icon = null)
        where TRow : oConditionBase =>
        new((row, data) => data is TData entry && isMatch((TRow)row, entry), row => text((TRow)row),
            icon == null ? static _ => "" : row => icon((TRow)row));
}
