namespace kvo.battle;

/// <summary>All fighters of one kind: those who fight, those who are leaving, and those who have left.</summary>
/// <remarks>
/// Both lists change while they are walked through, so loops that call a fighter have to use an index.
/// </remarks>
public abstract class BattleObjectManager<TObject, TElement>(GameSystem battle)
    where TObject : BattleObject
    where TElement : CreateElementBaseData
{
    readonly List<TObject> m_battleObjects = [];
    readonly List<TObject> m_lostObjects = [];
    int m_createCount;

    /// <summary>The index of the next fighter in the present walk.</summary>
    int m_next;

    protected GameSystem Battle => battle;

    /// <summary>Those who fight, in the order of their arrival. Those who come back are at the end.</summary>
    public List<TObject> GetBattleObjects() => m_battleObjects;

    /// <summary>Those who are leaving.</summary>
    public IReadOnlyList<TObject> LostObjects => m_lostObjects;

    /// <summary>The records of those who have died.</summary>
    public List<TElement> DeathObjects { get; } = [];

    /// <summary>Null when the fighter can't stand at the place in its record.</summary>
    public TObject? AddBattleObject(TElement data)
    {
        var created = CreateBattleObject(data);
        if (created is not null) AddCharacter(created);
        CreateBattleObjectAfter(created, data);
        return created;
    }

    protected abstract TObject? CreateBattleObject(TElement data);
    protected virtual void CreateBattleObjectAfter(TObject? created, TElement data) { }

    public virtual void BeforeAction()
    {
        LostStandbyAction();
        for (m_next = 0; m_next < m_battleObjects.Count;) m_battleObjects[m_next++].BeforeAction();
    }

    public virtual void Action()
    {
        LostAction();
        for (m_next = 0; m_next < m_battleObjects.Count;) m_battleObjects[m_next++].Action();
    }

    /// <summary>While the clock stands still, only those fighters move that are marked for it.</summary>
    public void ActionAnimInCaseOfInvalidPause()
    {
        for (int i = 0; i < m_battleObjects.Count; i++) m_battleObjects[i].ActionAnimInCaseOfInvalidPause();
    }

    /// <summary>
    /// Removes a fighter from the field in this very step. One that would come back does so at once.
    /// </summary>
    public void DestroyObjectByEntryId(int entryId)
    {
        int found = m_battleObjects.FindIndex(fighter => fighter.EntryId == entryId);
        if (found < 0) return;

        var target = m_battleObjects[found];
        m_battleObjects.RemoveAt(found);
        // A fighter may do this during its own turn. The next one must not lose its turn then.
        if (found < m_next) m_next--;
        StartLost(target);
        if (m_lostObjects.Remove(target)) FinishLost(target);
    }

    /// <summary>Whether nobody is left, not even on the way out.</summary>
    public virtual bool IsExcludeAllBattleObject() => m_battleObjects.Count == 0 && m_lostObjects.Count == 0;

    /// <summary>Finds a fighter by its number; null when it doesn't fight any more.</summary>
    public TObject? GetBattleObjectByIndex(int index)
    {
        foreach (var fighter in m_battleObjects)
            if (fighter.AppIndex == index) return fighter;
        return null;
    }

    public TObject? GetObjectByEntryId(int entryId)
    {
        foreach (var fighter in m_battleObjects)
            if (fighter.EntryId == entryId) return fighter;
        return null;
    }

    /// <summary>Called when a fighter begins to leave.</summary>
    protected abstract void ActLost(TObject target);

    /// <summary>Called when a fighter is gone for good.</summary>
    protected abstract void AddDeathObject(TObject target);

    void AddCharacter(TObject created)
    {
        created.AppIndex = m_createCount++;
        m_battleObjects.Add(created);
        created.Data.Statistics.IncrementSortieCount();
    }

    /// <summary>Those who fell in the last step begin to leave.</summary>
    void LostStandbyAction()
    {
        int fallen = 0;
        for (int i = 0; i < m_battleObjects.Count; i++)
        {
            if (!m_battleObjects[i].IsDeleteStandby) continue;

            StartLost(m_battleObjects[i]);
            fallen++;
        }
        if (fallen > 0) m_battleObjects.RemoveAll(static fighter => fighter.IsLeaving);
    }

    void StartLost(TObject target)
    {
        target.StartLost();
        battle.MissileManager.LostMissileTarget(target);
        m_lostObjects.Add(target);
        ActLost(target);
    }

    void LostAction()
    {
        for (int i = 0; i < m_lostObjects.Count;)
        {
            var lost = m_lostObjects[i];
            if (lost.IsDelete)
            {
                m_lostObjects.RemoveAt(i);
                FinishLost(lost);
            }
            else
            {
                lost.LostAction();
                i++;
            }
        }
    }

    void FinishLost(TObject target)
    {
        if (target.IsComeback)
        {
            target.StartComeback();
            m_battleObjects.Add(target);
        }
        else
        {
            target.FinalLost();
            AddDeathObject(target);
        }
    }
}
