/*
 * Identifies a shop entry by category and name, which also form the path of its picture; frame,
 * rarity, text and numbers are fixed values.
 */
namespace kvo.client.player;

/// <summary>Something that exists only in shops.</summary>
public sealed class cIconKeysDataShop(eIconType type, string category, string itemName) : cIconKeysData(type)
{
    public string Category => category;
    public string ItemName => itemName;
    public override string BackPath => "";
    public override string IconPath => $"Icon/Shop/{category}_{itemName}";
    public override string FramePath => "";
    public override string EffectPath => "";
    /// <summary>
    /// Empty unless both parts are given, so a lone underscore is never returned: "a" and "b" give
    /// "a_b", but "a" and "" give "".
    /// </summary>
    public override string IconName => category.Length > 0 && itemName.Length > 0 ? $"{category}_{itemName}" : "";
    public override int RarityId => 0;
    public override string GetIconName() => "";
    public override long GetPossNum() => 0;
    public override long GetMaxPossNum() => 1;
    public override string GetText() => "";
    public override bool Equals(cIconKeysData? data) =>
        data is cIconKeysDataShop other && other.Category == category && other.ItemName == itemName;
    /// <summary>
    /// The same key for every entry, so a stable sort keeps the order of the list.
    /// </summary>
    public override IComparable GetComparison(eSortType sortType) => 0;
}
