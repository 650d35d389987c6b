namespace kvo.battle;

/// <summary>Everybody of one kind: who fights, who is leaving, who has left.</summary>
public abstract partial class BattleObjectManager<TObject, TElement>(GameSystem battle)
    where TObject : BattleObject
    where TElement : CreateElementBaseData
{
    protected GameSystem Battle => battle;

    /// <summary>Who fights, in the order of coming. It changes while it is walked through: go by index.</summary>
    public IReadOnlyList<TObject> GetBattleObjects() => throw new NotImplementedException();

    /// <summary>Who is leaving.</summary>
    public IReadOnlyList<TObject> LostObjects => throw new NotImplementedException();

    /// <summary>Records of those who died.</summary>
    public List<TElement> DeathObjects { get; } = [];

    /// <summary>Null when the record asks for nobody who can stand there.</summary>
    public TObject? AddBattleObject(TElement data) => throw new NotImplementedException();
    protected virtual TObject? CreateBattleObject(TElement data) => throw new NotImplementedException();
    protected virtual void CreateBattleObjectAfter(TObject? created, TElement data) { }

    public virtual void BeforeAction() => throw new NotImplementedException();
    public virtual void Action() => throw new NotImplementedException();

    /// <summary>Only those move that are marked for it, while the clock stands still.</summary>
    public void ActionAnimInCaseOfInvalidPause() => throw new NotImplementedException();

    /// <summary>Somebody begins to leave.</summary>
    protected virtual void ActLost(TObject target) { }

    /// <summary>Somebody is gone for good.</summary>
    protected virtual void AddDeathObject(TObject target) { }

    /// <summary>Takes him off the field in this very step.</summary>
    public void DestroyObjectByEntryId(int entryId) => throw new NotImplementedException();

    /// <summary>Nobody is left, nor on his way out.</summary>
    public virtual bool IsExcludeAllBattleObject() => throw new NotImplementedException();

    public TObject? GetBattleObjectByIndex(int index) => throw new NotImplementedException();
    public TObject? GetObjectByEntryId(int entryId) => throw new NotImplementedException();
}
