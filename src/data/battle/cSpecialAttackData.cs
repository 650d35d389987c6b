namespace kvo.database;

/// <summary>A blast at a place beside a character, or at a fixed one.</summary>
public sealed class cSpecialAttackData : DataRow
{
    public int type; // eSpecialActionType, AttackAreaDirection or AttackAreaPoint
    public int posX;
    public int posY;
    public int blastShape; // eRangeShape
    public int blastRange;
    public int blastBreadth;
    public int blastRotate;
    public int highestPoint;
    public int landEffect;
    public int blastEffect;
    public int landHitType; // eDamageCalcType
    public int blastHitType; // eDamageCalcType
}
