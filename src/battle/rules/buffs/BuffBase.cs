namespace kvo.battle;

/// <summary>What makes somebody stronger or weaker, for a while or until its giver takes it back.</summary>
/// <param name="terminalTime">Steps that it lasts; one of the two constants for no such end.</param>
public abstract class BuffBase(int terminalTime)
{
    /// <summary>Until its giver takes it back.</summary>
    public const int Permanent = -1;

    /// <summary>Of an area: until the one in its middle is lost.</summary>
    public const int LimitedPermanent = -2;

    int m_counter;

    /// <summary>The condition that it belongs to: it ends together with it.</summary>
    public virtual CharacterStatus.Type StatusType => CharacterStatus.Type.None;

    public int TerminalTime => terminalTime;
    public int RemainingTime => IsPermanent ? -1 : terminalTime - m_counter;
    public bool IsPermanent => terminalTime < 1;
    public bool IsLimitedPermanent => terminalTime == LimitedPermanent;
    public bool IsArrivalTerminal => !IsPermanent && m_counter >= terminalTime;

    /// <summary>Also those feel it whom nothing else can reach.</summary>
    public virtual bool IsActingInvincibleEnable => false;

    /// <summary>It does the same in every step, and only to values.</summary>
    internal virtual bool IsSteady => false;

    /// <summary>One step older.</summary>
    public void UpdateTime()
    {
        if (!IsPermanent && m_counter < terminalTime) m_counter++;
    }

    /// <summary>As new.</summary>
    internal void Restart() => m_counter = 0;

    /// <summary>Does its work once more, as in every step that it lasts.</summary>
    /// <param name="target">Null for a preview: only numbers are collected.</param>
    /// <param name="param">Where changes of values are collected.</param>
    public abstract void Action(BattleObject? target, BuffParamData param);
}
