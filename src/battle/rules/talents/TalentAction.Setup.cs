namespace kvo.battle;

/// <summary>What the talent's row says.</summary>
public abstract partial class TalentAction
{
    int[][] m_param = [];

    /// <summary>A value of <see cref="TalentDefine.Type"/> or, up to 1000, of <see cref="eBuffType"/>.</summary>
    protected int ActionType { get; private set; }

    protected TalentDefine.RangeType RangeType { get; private set; }
    protected TalentDefine.Range Range { get; private set; }
    protected TalentDefine.Target Target { get; private set; }

    /// <summary>How it runs beside others that stop the clock.</summary>
    protected eSimultaneousPattern SimultaneousPattern { get; private set; }

    /// <summary>Somebody only wants to see what a skill would do: no effects, no words, and it is undone at once.</summary>
    protected internal bool IsTempMode { get; set; }

    /// <summary>
    /// Undoes what it has done, once, when the talent ends. It takes the place of the one before.
    /// </summary>
    protected Action? DeactivateAction { get; set; }

    /// <summary>0 where the row has no such number.</summary>
    public int GetParam(int index, int subIndex = 0) =>
        index < m_param.Length && subIndex < m_param[index].Length ? m_param[index][subIndex] : 0;

    /// <summary>Changes a number that the row has, for this talent alone.</summary>
    protected void ChangeParam(int index, int subIndex, int param)
    {
        if (index < m_param.Length && subIndex < m_param[index].Length) m_param[index][subIndex] = param;
    }

    protected bool IsParamLengthOver(int length) => m_param.Length > length;
    protected bool IsParamSubLengthOver(int index, int subLength) => index < m_param.Length && m_param[index].Length > subLength;

    /// <summary>Empty where the row has no such text.</summary>
    protected string GetParamText(int index, int subIndex = 0) => throw new NotImplementedException();
}
