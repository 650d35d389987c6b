namespace kvo.client.ui;

public enum eIconCenterText { None = 0, NotBattle = 1, SkillExp = 2, CostExp = 3, LimitCount = 4 }

/// <summary>The texts in the middle of an icon.</summary>
public sealed class cIconPartsCenter : cIconPartsBase<eIconCenterText>
{
    [Template] List<IconObject> m_objs = [];

    protected override List<IconObject> GetObject() => m_objs;
}
