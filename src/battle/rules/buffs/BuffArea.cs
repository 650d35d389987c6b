namespace kvo.battle;

/// <summary>A buff for everybody who fulfils its condition, as long as that is so.</summary>
/// <param name="activateCondition">The condition for fighters; null for everybody.</param>
/// <param name="targetCharacterData">The record of its owner, by which the owner is found again after coming back to
/// the field.</param>
/// <param name="centerObject">The fighter in its middle, whose reach it has.</param>
public sealed class BuffArea(
    BuffBase buff, InvokingCondition? activateCondition, TalentDefine.Range range,
    CharacterDataBase? targetCharacterData, BattleObject? centerObject)
{
    BattleObject? m_centerObject = centerObject;

    public BuffBase Buff => buff;

    public bool IsArrivalTerminal =>
        buff.IsLimitedPermanent ? m_centerObject is { IsLost: true } : buff.IsArrivalTerminal;

    /// <summary>Whether the fighter in its middle has left. That one may come back.</summary>
    internal bool IsNeedCenterObjectUpdate =>
        Center is null && range != TalentDefine.Range.All && targetCharacterData is { IsToken: false };

    internal void UpdateCenterObject(BattleObject target)
    {
        if (target.Data == targetCharacterData) m_centerObject = target;
    }

    public bool CheckTarget(BattleObject target) => IsReached(target) && activateCondition?.Check(target) != false;

    /// <summary>Whether it would affect a unit at a place where it doesn't stand yet.</summary>
    public bool CheckTarget(CharacterDataBase characterData, Vector2 place)
    {
        if (activateCondition?.Test(characterData) == false) return false;

        return range switch
        {
            TalentDefine.Range.Single => characterData == targetCharacterData && !characterData.IsToken,
            TalentDefine.Range.Multi => Center is { } center && center.InRange(place, characterData.ReceiveRange),
            TalentDefine.Range.All => Center?.InRange(place, characterData.ReceiveRange) != false,
            _ => false,
        };
    }

    BattleObject? Center => m_centerObject is { IsLost: false } ? m_centerObject : null;

    bool IsReached(BattleObject target)
    {
        if (target.IsActingInvincible && !buff.IsActingInvincibleEnable) return false;

        return range switch
        {
            // The owner needs no reach to affect itself. Swordsmen, for example, have none.
            TalentDefine.Range.Single => Center == target,
            TalentDefine.Range.Multi => Center is { } center && center.InRange(target),
            TalentDefine.Range.All => Center?.InRange(target) != false,
            _ => false,
        };
    }
}
