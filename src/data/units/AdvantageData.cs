namespace kvo.database;

/// <summary>Attributes that another one is strong or weak against.</summary>
public sealed class AdvantageData
{
    CharacterType.AttributeResult m_advantageType;
    int[] m_attrIds = [];

    public CharacterType.AttributeResult Type => m_advantageType;
    public int[] Ids => m_attrIds;
}
