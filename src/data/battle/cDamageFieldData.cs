namespace kvo.database;

/// <summary>An area on the ground that hurts or heals. Times are in frames, lengths in pixels of the map.</summary>
public sealed class cDamageFieldData : DataRow
{
    public int damageFieldId;
    public int activeTime; // -1: as long as its owner is there
    public int damageDuration; // between two hits
    public int posX;
    public int posY;
    public int damageRate; // percent of the owner's attack, without owner of the target's life
    public int damageFixed;
    public int sortConfig; // ExtraDefine.AttackSortConfig
    public int targetType; // eEngageType
    public int range = 1; // TalentDefine.RangeType
    public int shape; // eRangeShape
    public int attackRange;
    public int attackBreadth;
    public int attackRotate;
    public int damageEffect;
    public int fieldEffect;
    public int hitType; // eDamageCalcType
    public int drawSize;
    public int[] ability = new int[5];
}
