namespace kvo.database;

/// <summary>
/// Something that flies from an attacker to its target. Times are in frames, lengths in pixels of the map.
/// </summary>
public sealed class cMissileData : DataRow
{
    public const int DamageFieldCount = 3;

    public int missileId;
    public eMissileTrajectory trajectory;
    public int speed; // hundredths of a battle unit a frame
    public int shotWaitTime;
    public int activeTime; // of a beam; -1: until it is cleared
    public int damageDuration; // between two hits of a beam
    public bool lostInvalid; // flies on when its target is gone
    public eRangeShape blastShape;
    public int blastRange;
    public int blastBreadth;
    public int blastRotate;
    public int highestPoint; // hundredths
    public int landEffect;
    public int blastEffect;
    public eDamageCalcType landHitType;
    public eDamageCalcType blastHitType;
    public int drawSize; // percent
    public int drawIndex; // an effect; 999999: the character's own
    public int[] damageField = new int[DamageFieldCount];
    public int finalAction; // 1: flies back
    public bool fixedOrientation;
    public eBoneType targetBone;
}
