/*
 * Ties a token to the fighter given at its creation. EarlySetup stores that target, which
 * LateSetup and the later steps need. LateSetup registers the token with the fighter, ActAction
 * follows it, and ActStartLost takes the registration back.
 */
namespace kvo.battle;

/// <summary>
/// A token that clings to a fighter: it moves with the fighter, and can attack the enemies that are blocked there.
/// </summary>
public sealed class EnchantToken(GameSystem battle) : Token(battle)
{
    Character m_enchantTarget = null!;

    public Character EnchantTarget => m_enchantTarget;

    protected override void EarlySetup(CreateElementBaseData data)
    {
        base.EarlySetup(data);
        m_enchantTarget = ((CreateElementTokenData)data).Target!;
    }

    protected override void LateSetup(CreateElementBaseData data)
    {
        base.LateSetup(data);
        UpdatePosition();
        m_enchantTarget.SetEnchantToken(this);
        RangeData.SetCenterPosition(m_enchantTarget.GetPosition());
        SetLookAtRight(m_enchantTarget.IsLookAtRight);
    }

    protected override void ActAction() => UpdatePosition();

    protected override void ActAttack()
    {
        if (Data.TargetType == eEngageType.Block) AttackData.ShareBlockList(m_enchantTarget.AttackData);
    }

    protected override void ActStartLost()
    {
        m_enchantTarget.ForgetEnchantToken(this);
        base.ActStartLost();
    }

    void UpdatePosition()
    {
        var bone = TokenData.EnchantBone;
        // Only these four bones copy the floating position. The position itself is copied for all
        // values from Default to EnchantFly; otherwise SetPosition isn't called.
        if (bone is eBoneType.Default or eBoneType.Leg or eBoneType.Target or eBoneType.EnchantFly)
            FloatingPosition = m_enchantTarget.FloatingPosition;
        if (bone is >= eBoneType.Default and <= eBoneType.EnchantFly) SetPosition(m_enchantTarget.GetPosition());
    }
}
