namespace kvo.client.player;

/// <summary>
/// Base of icons for things, in the frame of their rarity. To write one, name its picture, its texts and its number.
/// </summary>
public abstract class cIconKeysDataGoods(eIconType type) : cIconKeysData(type)
{
    public Rarity Rarity => GameDataFactory.Instance.GearRarityTable[RarityId];
    public override string BackPath => Rarity.GetItemBackPath();
    public override string FramePath => Rarity.GetItemRarityFramePath();
    public override string EffectPath => "";
    public override string GetIconName() => IconName;

    /// <summary>These icons keep the order of their list.</summary>
    public override IComparable GetComparison(eSortType sortType) => 0;
}
