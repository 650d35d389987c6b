namespace kvo.battle;

/// <summary>Everybody of one kind: who fights, who is leaving, who has left.</summary>
/// <remarks>Both lists change while they are walked through: whoever calls into somebody goes by index.</remarks>
public abstract class BattleObjectManager<TObject, TElement>(GameSystem battle)
    where TObject : BattleObject
    where TElement : CreateElementBaseData
{
    readonly List<TObject> m_battleObjects = [];
    readonly List<TObject> m_lostObjects = [];
    int m_createCount;

    /// <summary>Whose turn comes next in the present walk.</summary>
    int m_next;

    protected GameSystem Battle => battle;

    /// <summary>Who fights, in the order of coming; who comes back is the last.</summary>
    public List<TObject> GetBattleObjects() => m_battleObjects;

    /// <summary>Who is leaving.</summary>
    public IReadOnlyList<TObject> LostObjects => m_lostObjects;

    /// <summary>Records of those who died.</summary>
    public List<TElement> DeathObjects { get; } = [];

    /// <summary>Null when the record asks for somebody who can't stand there.</summary>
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

    /// <summary>Only those move that are marked for it, while the clock stands still.</summary>
    public void ActionAnimInCaseOfInvalidPause()
    {
        for (int i = 0; i < m_battleObjects.Count; i++) m_battleObjects[i].ActionAnimInCaseOfInvalidPause();
    }

    /// <summary>Takes him off the field in this very step. Who would come back does so at once.</summary>
    public void DestroyObjectByEntryId(int entryId)
    {
        int found = m_battleObjects.FindIndex(one => one.EntryId == entryId);
        if (found < 0) return;

        var target = m_battleObjects[found];
        m_battleObjects.RemoveAt(found);
        // Somebody may do this in his own turn: then nobody loses his.
        if (found < m_next) m_next--;
        StartLost(target);
        if (m_lostObjects.Remove(target)) FinishLost(target);
    }

    /// <summary>Nobody is left, nor on his way out.</summary>
    public virtual bool IsExcludeAllBattleObject() => m_battleObjects.Count == 0 && m_lostObjects.Count == 0;

    /// <summary>By the number of his coming; null when he doesn't fight any more.</summary>
    public TObject? GetBattleObjectByIndex(int index)
    {
        foreach (var one in m_battleObjects)
            if (one.AppIndex == index) return one;
        return null;
    }

    public TObject? GetObjectByEntryId(int entryId)
    {
        foreach (var one in m_battleObjects)
            if (one.EntryId == entryId) return one;
        return null;
    }

    /// <summary>Somebody begins to leave.</summary>
    protected abstract void ActLost(TObject target);

    /// <summary>Somebody is gone for good.</summary>
    protected abstract void AddDeathObject(TObject target);

    void AddCharacter(TObject created)
    {
        created.AppIndex = m_createCount++;
        m_battleObjects.Add(created);
        created.Data.Statistics.IncrementSortieCount();
    }

    /// <summary>Whoever fell in the last step begins to leave.</summary>
    void LostStandbyAction()
    {
        int fallen = 0;
        for (int i = 0; i < m_battleObjects.Count; i++)
        {
            if (!m_battleObjects[i].IsDeleteStandby) continue;

            StartLost(m_battleObjects[i]);
            fallen++;
        }
        if (fallen > 0) m_battleObjects.RemoveAll(static one => one.IsLeaving);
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
