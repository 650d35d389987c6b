namespace kvo.client.ui;

/// <summary>
/// A character from the stories who has no unit of the player, but looks like the card of a unit or support unit.
/// </summary>
public sealed class cIconKeysDataNpc : cIconKeysData
{
    readonly CharacterDataBase? m_card;

    public cIconKeysDataNpc(eIconType type, int npcId, int unitCardId) : base(type)
    {
        NpcId = npcId;
        m_card = GameDataFactory.Instance.CreatePlayerData(unitCardId);
        m_card ??= GameDataFactory.Instance.CreateBomData(unitCardId);
    }

    public int NpcId { get; }
    public AttributeData? Attribute => m_card?.Attribute;
    public Rarity? Rarity => m_card?.RarityData;
    public int ResourcesId => m_card?.ResourceId ?? 0;
    public int ClassId => m_card?.ClassId ?? 0;

    /// <summary>The kind of icon that decides the frame. Support units have a round one.</summary>
    public eIconType OverRideIconType => m_card is { IsBom: true } ? eIconType.PlayerBom : eIconType.None;

    /// <summary>The picture of the class; empty for characters without one.</summary>
    public string GetJobIconPath =>
        ClassId != 0 && OverRideIconType != eIconType.PlayerBom ? CharacterType.GetJobIconPath(ClassId) : "";
    public string GetAttributePath =>
        Attribute != null && OverRideIconType != eIconType.PlayerBom ? Attribute.GetTypeIconPath() : "";

    // A character without a card has no picture.
    public override string BackPath => Attribute?.GetFaceIconBackPath(Suffix) ?? "";
    public override string IconPath =>
        m_card == null ? "" : cCharacterResourcePath.GetIconPath(ResourcesId, 0, IconType.GetFaceSuffix());
    public override string FramePath => Rarity?.GetFramePath(Suffix) ?? "";
    public override string? EffectPath => Attribute?.GetFaceIconEffectPath();
    public override string IconName => m_card?.FullName ?? "";
    public override int RarityId => Rarity?.id ?? 0;
    public override string GetIconName() => "";
    public override long GetPossNum() => 1;
    public override long GetMaxPossNum() => 1;
    public override string GetText() => "";
    public override bool Equals(cIconKeysData? data) => data is cIconKeysDataNpc other && other.NpcId == NpcId;
    public override IComparable GetComparison(eSortType sortType) => 0;

    string Suffix => (OverRideIconType == eIconType.None ? IconType : OverRideIconType).GetSuffix();
}
