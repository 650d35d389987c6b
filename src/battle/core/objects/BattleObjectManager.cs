namespace kvo.battle;

/// <summary>Everybody of one kind: who fights, who is leaving, who has left.</summary>
public abstract partial class BattleObjectManager<TObject, TElement>(GameSystem battle)
    where TObject : BattleObject
    where TElement : CreateElementBaseData
{
    protected GameSystem Battle => battle;

    public virtual void BeforeAction() => throw new NotImplementedException();
    public virtual void Action() => throw new NotImplementedException();

    /// <summary>Only those move that are marked for it, while the clock stands still.</summary>
    public void ActionAnimInCaseOfInvalidPause() => throw new NotImplementedException();

    /// <summary>Nobody is left, nor on his way out.</summary>
    public virtual bool IsExcludeAllBattleObject() => throw new NotImplementedException();

    public TObject? GetBattleObjectByIndex(int index) => throw new NotImplementedException();
}
