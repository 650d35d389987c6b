namespace kvo.battle;

/// <summary>The targets of a talent.</summary>
public abstract partial class TalentAction
{
    /// <summary>Created for the first search and used again.</summary>
    RangeData? m_rangeData;

    /// <summary>
    /// The owner or the guest, as the row says. Null if there is none, or if the row means several targets.
    /// </summary>
    protected BattleObject? GetTargetBattleObject(in TalentCall call) => Target switch
    {
        TalentDefine.Target.Owner => call.Owner,
        TalentDefine.Target.Guest => call.Guest,
        _ => null,
    };

    /// <summary>
    /// All targets that the row means and that fulfil its condition. Each is looked up when its turn comes, so that
    /// the effects on the previous ones count.
    /// </summary>
    /// <param name="range">In pixels around the owner; below 1 for the owner's own reach.</param>
    protected IEnumerable<BattleObject> GetTargetBattleObjectList(in TalentCall call, int range)
    {
        if (Range == TalentDefine.Range.Single) return GetSingleTarget(call);

        return RangeType switch
        {
            TalentDefine.RangeType.OwnerToken => [],
            TalentDefine.RangeType.TokenInRange or TalentDefine.RangeType.TokenAll =>
                Select(call, range, call.Battle.TokenManager.GetBattleObjects()),
            TalentDefine.RangeType.BossInRange => Select(call, range: 0, call.Battle.EnemyManager.GetBattleObjects()),
            _ => Select(call, range, call.Battle.PlayerManager.GetBattleObjects())
                .Concat(Select(call, range, call.Battle.EnemyManager.GetBattleObjects()))
                .Concat(Select(call, range, call.Battle.TokenManager.GetBattleObjects())),
        };
    }

    BattleObject[] GetSingleTarget(in TalentCall call) =>
        GetTargetBattleObject(call) is { } target && CheckActivateCondition(call with { Guest = target })
            ? [target] : [];

    /// <summary>The list may grow during the loop.</summary>
    IEnumerable<BattleObject> Select(TalentCall call, int range, IReadOnlyList<BattleObject> candidates)
    {
        for (int i = 0; i < candidates.Count; i++)
        {
            var candidate = candidates[i];
            if (candidate.IsTargetable && IsWithin(call.Owner, range, candidate)
                && CheckActivateCondition(call with { Guest = candidate }))
                yield return candidate;
        }
    }

    bool IsWithin(BattleObject? owner, int range, BattleObject candidate)
    {
        if (Range == TalentDefine.Range.All) return true;
        if (owner is null) return false;
        if (range < 1) return owner.InRange(candidate);

        m_rangeData ??= RangeData.CreateShapeRange(owner.Battle, eRangeShape.Circle, range, 0, 0);
        m_rangeData.SetCenterPosition(owner.GetPosition());
        return m_rangeData.InRange(candidate.GetPosition(), candidate.ReceiveRange);
    }
}
