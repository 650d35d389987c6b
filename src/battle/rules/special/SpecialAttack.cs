/*
 * Fires a missile whose blast hits a place given by the row, and leaves out the objects that the
 * caller names. Create looks up the row, and the constructor turns it into missile data once,
 * which every AttackArea call reuses. The place is worked out anew for each call, so it follows
 * the owner's position and the side to which it looks.
 */
namespace kvo.battle;

/// <summary>A blast beside an attack. It spares those whom the attack itself hits.</summary>
public sealed class SpecialAttack
{
    readonly Character m_owner;
    readonly cSpecialAttackData m_data;
    readonly cMissileData m_missile;

    SpecialAttack(Character owner, cSpecialAttackData data)
    {
        m_owner = owner;
        m_data = data;
        m_missile = new()
        {
            landEffect = data.landEffect,
            blastEffect = data.blastEffect,
            landHitType = (eDamageCalcType)data.landHitType,
            blastHitType = (eDamageCalcType)data.blastHitType,
            blastShape = (eRangeShape)data.blastShape,
            blastRange = data.blastRange,
            blastBreadth = data.blastBreadth,
            blastRotate = data.blastRotate,
            highestPoint = data.highestPoint,
        };
    }

    /// <summary>Null for an unknown id.</summary>
    public static SpecialAttack? Create(int id, Character owner)
    {
        if (owner.Battle.Setup.Tables.SpecialActions.GetSpecialAttackData(id) is { } data) return new(owner, data);

        Log.Error($"not found SpecialAttack:{id}");
        return null;
    }

    public void AttackArea(IReadOnlyList<BattleObject> excluded)
    {
        var missiles = m_owner.Battle.MissileManager;
        var missile =
            missiles.CreateMissile(
                m_missile, new DamageCalculator(m_owner, null), Vector2.Zero, GetTargetPos(), m_owner.ObjectType);
        // Set before the missile is added, so that it can't hit the excluded objects first.
        missile.SetExcludeObjects(excluded);
        missiles.AddMissile(missile);
    }

    /// <summary>A place beside the fighter, in the direction in which it looks. Lengths are in pixels.</summary>
    public static Vector2 GetPlaceBeside(Character owner, int x, int y)
    {
        var place = owner.GetPosition();
        // Only x is mirrored. From X = 3, an x of twice PixelsPerUnit gives 5 when looking right
        // and 1 when looking left; a negative x lies behind the owner.
        return new(
            owner.IsLookAtRight ? place.X + x / FieldObject.PixelsPerUnit : place.X - x / FieldObject.PixelsPerUnit,
            place.Y + y / FieldObject.PixelsPerUnit);
    }

    /// <summary>
    /// Other types have no place of their own and hit the origin.
    /// </summary>
    Vector2 GetTargetPos() => (eSpecialActionType)m_data.type switch
    {
        eSpecialActionType.AttackAreaDirection => GetPlaceBeside(m_owner, m_data.posX, m_data.posY),
        eSpecialActionType.AttackAreaPoint => FieldObject.FromPixels(m_data.posX, m_data.posY),
        _ => Vector2.Zero,
    };
}
