namespace kvo.database;

/// <summary>An attribute, such as fire or water.</summary>
public sealed class AttributeData : IComparable
{
    int m_id;
    string m_attr_name = "";
    AdvantageData[] m_attackAdvantageData = [];
    AdvantageData[] m_healAdvantageData = [];

    public int Id => m_id;
    public string Name => m_attr_name;

    public CharacterType.AttributeResult CheckAttackAdvantage(AttributeData target) =>
        Check(m_attackAdvantageData, target);
    public CharacterType.AttributeResult CheckHealAdvantage(AttributeData target) => Check(m_healAdvantageData, target);

    public string GetTypeIconPath() => KnownPath.Of($"Icon/Icon_Type/Icon_Type_{m_id}.png");

    /// <summary>The picture behind a face, which all attributes share.</summary>
    public string GetFaceIconBackPath(string suffix) =>
        KnownPath.Of($"Icon/Icon_Face/Icon_Face_Thumbnail_Bg_0{suffix}.png");

    /// <summary>The effect over a face; no attribute has one yet.</summary>
    public string? GetFaceIconEffectPath() => null;

    public int CompareTo(object? other) => other is AttributeData attribute ? m_id.CompareTo(attribute.m_id) : 0;

    // Hot: every hit asks.
    static CharacterType.AttributeResult Check(AdvantageData[] rows, AttributeData target)
    {
        foreach (var row in rows)
        {
            if (Array.IndexOf(row.Ids, target.m_id) >= 0) return row.Type;
        }
        return CharacterType.AttributeResult.Normal;
    }
}
