namespace kvo.client.player;

/// <summary>
/// Something that isn't alive, in the frame of its rarity. To write one: name its picture, its texts and how many there
/// are.
/// </summary>
public abstract class cIconKeysDataGoods(eIconType type) : cIconKeysData(type)
{
    public Rarity Rarity => GameDataFactory.Instance.GearRarityTable[RarityId];
    public override string BackPath => Rarity.GetItemBackPath();
    public override string FramePath => Rarity.GetItemRarityFramePath();
    public override string EffectPath => "";
    public override string GetIconName() => IconName;

    /// <summary>Goods keep the order of their list.</summary>
    public override IComparable GetComparison(eSortType sortType) => 0;
}
