namespace kvo.client.player;

/// <summary>
/// Base of icons for things, in the frame of their rarity. To write one, name its picture, its texts and its number.
/// </summary>
public abstract class cIconKeysDataGoods(eIconType type) : cIconKeysData(type)
{
    long m_initCount;

    public Rarity Rarity => GameDataFactory.Instance.GearRarityTable[RarityId];
    public override string BackPath => Rarity.GetItemBackPath();
    public override string FramePath => Rarity.GetItemRarityFramePath();
    public override string EffectPath => "";
    public override string GetIconName() => IconName;
    public override long GetNumAtInit() => m_initCount;

    /// <summary>Remembers the present number.</summary>
    public override void SetNumAtInit(long n) => m_initCount = GetPossNum();

    /// <summary>These icons keep the order of their list.</summary>
    public override IComparable GetComparison(eSortType sortType) => 0;
}
