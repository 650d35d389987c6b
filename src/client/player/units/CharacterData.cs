/*
 * Serves a character's properties from its table row. The constructor keeps the row and looks up
 * both tribes once; plain values are then passed through from the row, while attribute, tint,
 * tribe name and abilities are worked out at each call. TRow lets a subclass read the fields of
 * its own row type through m_baseData.
 */
namespace kvo.client.player;

/// <summary>Answers what every card tells in the same way.</summary>
public abstract class CharacterData<TRow> : CharacterDataBase where TRow : cCharacterBase
{
    static readonly Color[] Tints = [Color.White, new(1f, 0.5f, 0.5f), new(0.5f, 1f, 0.5f), new(0.5f, 0.5f, 1f), new(0.5f, 0.5f, 0.5f)];

    protected readonly TRow m_baseData;
    protected readonly cTribeData? m_mainTribeData;
    readonly cTribeData? m_subTribeData;

    protected CharacterData(TRow baseData)
    {
        m_baseData = baseData;
        // Without a tribe table both tribes stay null for the life of the object, and the texts
        // built from them are empty.
        m_mainTribeData = GameDataFactory.Instance.TribeTable?.GetData(baseData.mainTribe);
        m_subTribeData = GameDataFactory.Instance.TribeTable?.GetData(baseData.subTribe);
    }

    public override int Id => m_baseData.id;
    public override int ResourceId => m_baseData.resource;
    public override int PictureTextId => m_baseData.picture;
    public override string Nickname => m_baseData.nickname;
    public override string FullName => m_baseData.charaName;
    public override string Name => m_baseData.charaName;
    public override string Kana => m_baseData.kana;
    public override AttributeData? Attribute => GameDataFactory.Instance.AttrTable?.GetData(m_baseData.element);
    public override CharacterType.Gender Gender => m_baseData.gender;
    public override int MainTribe => m_baseData.mainTribe;
    public override int SubTribe => m_baseData.subTribe;
    public override int DrawSize => m_baseData.drawSize;
    public override bool LookReversed => m_baseData.lookReversed;
    /// <summary>
    /// An index outside Tints yields a default colour with alpha 0, which the pattern rejects, so 7
    /// gives white just as 0 does.
    /// </summary>
    public override Color ColorSetting => Tints.ElementAtOrDefault(m_baseData.colorSetting) is { A: > 0f } tint ? tint : Color.White;
    public override int Life => m_baseData.life;
    public override int Power => m_baseData.power;
    public override int Defense => m_baseData.defense;
    public override int MagicDefense => m_baseData.magicDefense;
    public override int ReceiveRange => m_baseData.receiveRange;
    public override int DrawOrder => m_baseData.drawOrder;
    public string AwakedBonusText => m_mainTribeData?.awakedBonusText ?? "";

    public override string TribeName
    {
        get
        {
            string main = m_mainTribeData?.tribe ?? "", sub = m_subTribeData?.tribe ?? "";
            // The slash appears only between two names; if one is empty, the sum is simply the
            // other.
            return main.Length > 0 && sub.Length > 0 ? $"{main}/{sub}" : main + sub;
        }
    }

    /// <summary>
    /// Null when the card lists no ability; BomData then uses recipe id 0.
    /// </summary>
    public cAbilityData? GetFirstAbilityData() => m_baseData.ability is { Length: > 0 } ids ? AbilityDataBase.Instance.GetLoadData(eAbilityType.Normal, ids[0]) : null;

    /// <summary>
    /// OfType drops ids for which no ability was found, so the result can be shorter than the
    /// card's list.
    /// </summary>
    public override IEnumerable<cAbilityData> GetAbilityDataList() =>
        m_baseData.ability.Select(static id => AbilityDataBase.Instance.GetLoadData(eAbilityType.Normal, id)).OfType<cAbilityData>();
}
