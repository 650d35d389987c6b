namespace kvo.battle;

/// <summary>A buff that reaches everybody who fits, as long as he fits.</summary>
/// <param name="activateCondition">What a fighter must fulfil; null for everybody.</param>
/// <param name="targetCharacterData">Whom it belongs to: it finds him again when he comes back to the field.</param>
/// <param name="centerObject">Who stands in its middle: it reaches as far as he does.</param>
public sealed class BuffArea(
    BuffBase buff, InvokingCondition? activateCondition, TalentDefine.Range range,
    CharacterDataBase? targetCharacterData, BattleObject? centerObject)
{
    BattleObject? m_centerObject = centerObject;

    public BuffBase Buff => buff;

    public bool IsArrivalTerminal =>
        buff.IsLimitedPermanent ? m_centerObject is { IsLost: true } : buff.IsArrivalTerminal;

    /// <summary>Whoever stood in its middle is gone, and may come back.</summary>
    internal bool IsNeedCenterObjectUpdate =>
        Center is null && range != TalentDefine.Range.All && targetCharacterData is { IsToken: false };

    internal void UpdateCenterObject(BattleObject target)
    {
        if (target.Data == targetCharacterData) m_centerObject = target;
    }

    public bool CheckTarget(BattleObject target) => IsReached(target) && activateCondition?.Check(target) != false;

    /// <summary>The same, but nothing follows from asking.</summary>
    internal bool TestTarget(BattleObject target) => IsReached(target) && activateCondition?.Test(target) != false;

    /// <summary>Whether it would reach somebody who isn't there yet.</summary>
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
            // He needs no reach for himself: swordsmen have none.
            TalentDefine.Range.Single => Center == target,
            TalentDefine.Range.Multi => Center is { } center && center.InRange(target),
            TalentDefine.Range.All => Center?.InRange(target) != false,
            _ => false,
        };
    }
}
