namespace Filter;

/// <summary>Filters presents by the beginning of their resource id, or all others.</summary>
public sealed class oCondition_PresentItem : oConditionBase
{
    public string[] m_keyWords = [];
    public bool m_isInclude = true;
}
