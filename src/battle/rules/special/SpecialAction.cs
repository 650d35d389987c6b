namespace kvo.battle;

/// <summary>
/// A blow that a character announces: the place where it will hit is shown for some time before it lands. Each
/// character has one of these objects and uses it in two of its states.
/// </summary>
/// <remarks>
/// It begins with <see cref="Allocate"/> and counts down in <see cref="ActionWait"/>. Then an event of the motion
/// fires it, while the character calls <see cref="Action"/>.
/// </remarks>
public sealed partial class SpecialAction
{
    /// <summary>A special action that the character performs as soon as possible.</summary>
    /// <param name="Param">The parameters of the action: for slaves, their entries.</param>
    public sealed record AllocateData(int SpecialActionId, IReadOnlyList<int>? Param);

    cSpecialActionData? m_data;
    cMissileData? m_missile;
    Character? m_owner;
    Ability[] m_abilities = [];
    IReadOnlyList<int> m_param = [];
    int m_startCounter;
    int m_attackCounter;

    /// <summary>Whether an action is running or announced.</summary>
    public bool IsExistData => m_data is not null;

    /// <summary>The number of the action; 0 for none.</summary>
    public int ActionId => m_data?.id ?? 0;

    /// <summary>Whether it has been announced for long enough.</summary>
    public bool IsActionReady => m_startCounter == 0;

    /// <summary>Whether its effect is over.</summary>
    public bool IsActionAttackEnd => m_attackCounter == 0;

    /// <summary>Whether it fires for some time. Its motion is repeated until then.</summary>
    public bool IsSetAttackTime { get; private set; }

    /// <summary>The name of the motion; empty if there is no action. The same goes for the next one.</summary>
    public string WaitAnimName => m_data?.waitMotion ?? "";
    public string MainAnimName => m_data?.mainMotion ?? "";

    /// <summary>Whether the action is possible. Some need a target.</summary>
    public bool IsCanAction(Character character, int actionId)
    {
        if (GetTables(character).GetSpecialActionData(actionId) is { } row)
            return !IsAimed(row) || FindTarget(character, row) is not null;

        Log.Error($"not found SpecialAction:{actionId}");
        return false;
    }

    /// <summary>Announces an action. It replaces the previous one.</summary>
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

        // The same event in the waiting motion must not fire anything.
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

    /// <summary>Counts one step of the announcement.</summary>
    public void ActionWait()
    {
        if (m_startCounter > 0) m_startCounter--;
        TrackTarget();
    }

    /// <summary>Counts one step of the action.</summary>
    public void Action()
    {
        if (m_attackCounter > 0) m_attackCounter--;
        TrackTarget();
    }

    static SpecialActionDatabase GetTables(Character character) => character.Battle.Setup.Tables.SpecialActions;
}
