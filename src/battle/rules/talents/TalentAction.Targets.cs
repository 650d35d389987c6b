namespace kvo.battle;

/// <summary>Whom it acts on.</summary>
public abstract partial class TalentAction
{
    /// <summary>The owner or the guest, as the row says; null when the occasion has none, or the row means many.</summary>
    protected BattleObject? GetTargetBattleObject(in TalentCall call) => Target switch
    {
        TalentDefine.Target.Owner => call.Owner,
        TalentDefine.Target.Guest => call.Guest,
        _ => null,
    };

    /// <summary>
    /// Everybody whom the row means and its condition accepts. Each is looked up when his turn comes, so what happened to
    /// those before him counts.
    /// </summary>
    /// <param name="range">In pixels around the owner; below 1 the owner's own reach.</param>
    protected IEnumerable<BattleObject> GetTargetBattleObjectList(in TalentCall call, int range) => throw new NotImplementedException();

    /// <summary>Whether its condition accepts somebody.</summary>
    public bool CheckActivateCondition(in TalentCall call) => throw new NotImplementedException();
}
