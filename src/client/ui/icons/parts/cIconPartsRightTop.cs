namespace kvo.client.ui;

public enum eRightTopText { None = 0, Activity = 1, Formation = 2 }

/// <summary>The texts at the upper right of an icon.</summary>
public sealed class cIconPartsRightTop : cIconPartsBase<eRightTopText>
{
    [Template] List<IconObject> m_objs = [];

    protected override List<IconObject> GetObject() => m_objs;
}
