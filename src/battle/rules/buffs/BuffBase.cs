namespace kvo.battle;

/// <summary>A buff: it makes a fighter stronger or weaker for some time, or until it is taken back.</summary>
/// <param name="terminalTime">The number of steps, or one of the two constants.</param>
public abstract class BuffBase(int terminalTime)
{
    /// <summary>The duration of a buff that lasts until it is taken back.</summary>
    public const int Permanent = -1;

    /// <summary>The duration of an area that lasts until the fighter in its middle is lost.</summary>
    public const int LimitedPermanent = -2;

    int m_counter;

    /// <summary>The condition to which it belongs. Both end together.</summary>
    public virtual CharacterStatus.Type StatusType => CharacterStatus.Type.None;

    public int TerminalTime => terminalTime;
    public int RemainingTime => IsPermanent ? -1 : terminalTime - m_counter;
    public bool IsPermanent => terminalTime < 1;
    public bool IsLimitedPermanent => terminalTime == LimitedPermanent;
    public bool IsArrivalTerminal => !IsPermanent && m_counter >= terminalTime;

    /// <summary>Whether it also affects fighters that nothing else can reach.</summary>
    public virtual bool IsActingInvincibleEnable => false;

    /// <summary>Counts one step.</summary>
    public void UpdateTime() => m_counter++;

    /// <summary>Starts the duration again.</summary>
    internal void Restart() => m_counter = 0;

    /// <summary>Applies the buff. Called in every step.</summary>
    /// <param name="target">Null for a preview, which only collects values.</param>
    /// <param name="param">Collects the changes of values.</param>
    public abstract void Action(BattleObject? target, BuffParamData param);
}
