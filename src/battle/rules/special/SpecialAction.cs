namespace kvo.battle;

/// <summary>
/// A blow that a character announces: for a while he shows where it will fall, then it falls. Each character has one of
/// these and drives it in two of his states.
/// </summary>
/// <remarks>
/// It begins with <see cref="Allocate"/>, counts down in <see cref="ActionWait"/>, and is fired by an event of the
/// motion that he plays while he calls <see cref="Action"/>.
/// </remarks>
public sealed partial class SpecialAction
{
    /// <summary>One that he shall do as soon as he can.</summary>
    /// <param name="Param">What the action is told: for slaves their entry group.</param>
    public sealed record AllocateData(int SpecialActionId, IReadOnlyList<int>? Param);

    cSpecialActionData? m_data;
    cMissileData? m_missile;
    Character? m_owner;
    Ability[] m_abilities = [];
    IReadOnlyList<int> m_param = [];
    int m_startCounter;
    int m_attackCounter;

    /// <summary>There is one that he does or is about to do.</summary>
    public bool IsExistData => m_data is not null;

    /// <summary>0 without one.</summary>
    public int ActionId => m_data?.id ?? 0;

    /// <summary>It has been announced for long enough.</summary>
    public bool IsActionReady => m_startCounter == 0;

    /// <summary>What was fired acts no longer.</summary>
    public bool IsActionAttackEnd => m_attackCounter == 0;

    /// <summary>It fires for a while: its motion repeats itself until then.</summary>
    public bool IsSetAttackTime { get; private set; }

    /// <summary>Empty without one, like the next.</summary>
    public string WaitAnimName => m_data?.waitMotion ?? "";
    public string MainAnimName => m_data?.mainMotion ?? "";

    /// <summary>Some actions need somebody to aim at.</summary>
    public bool IsCanAction(Character character, int actionId)
    {
        if (GetTables(character).GetSpecialActionData(actionId) is { } row)
            return !IsAimed(row) || FindTarget(character, row) is not null;

        Log.Error($"not found SpecialAction:{actionId}");
        return false;
    }

    /// <summary>Begins to announce it; what was there before is forgotten.</summary>
    public void Allocate(Character character, AllocateData? allocateData)
    {
        if (allocateData is null) return;

        Deallocate();
        if (!IsCanAction(character, allocateData.SpecialActionId)) return;

        var tables = GetTables(character);
        m_owner = character;
        m_data = tables.GetSpecialActionData(allocateData.SpecialActionId)!;
        m_missile = tables.GetSpecialMissileData(m_data.missile);
        m_abilities = [.. m_data.ability
            .Select(tables.GetSpecialAbilityData).OfType<cAbilityData>()
            .Select(row => new Ability(character.Data.Tables, row, character.Data))];
        m_param = allocateData.Param ?? [];
        m_startCounter = m_data.waitTime;
        m_attackCounter = Math.Max(0, m_missile?.activeTime ?? 0);
        IsSetAttackTime = m_attackCounter > 0;

        // The same event in the motion of waiting fires nothing.
        character.AddInGameObjectEventIncludeKeyframeAction(
            WaitAnimName, InGameObjectEvent.EventType.SP_ACTION, static _ => { });
        if (Aim(character, m_data))
            character.AddInGameObjectEventIncludeKeyframeAction(
                MainAnimName, InGameObjectEvent.EventType.SP_ACTION, Fire);
        CreateOmens(character, m_data);
    }

    public void Deallocate()
    {
        if (m_data is null) return;

        m_owner?.RemoveInGameObjectEventKeyframeActionByAnimName(MainAnimName);
        DeleteOmen();
        m_owner = null;
        m_target = null;
        m_abilities = [];
        m_data = null;
    }

    /// <summary>A step in which it is announced.</summary>
    public void ActionWait()
    {
        if (m_startCounter > 0) m_startCounter--;
        TrackTarget();
    }

    /// <summary>A step in which he does it.</summary>
    public void Action()
    {
        if (m_attackCounter > 0) m_attackCounter--;
        TrackTarget();
    }

    static SpecialActionDatabase GetTables(Character character) => character.Battle.Setup.Tables.SpecialActions;
}
