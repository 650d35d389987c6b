namespace kvo.database;

/// <summary>An effect in a battle, such as a flash or a burst.</summary>
public sealed class cEffectData : DataRow
{
    public int effectId; // 999999: the unit's own
    public string effect = "";
    public int se;
    public int seRest; // frames before the same sound may begin again; 0: as usual
    public int targetBone; // eBoneType
    public bool attach; // moves with the unit
    public int drawSize; // percent; 0 or less: as drawn
    public bool preload;
    public int damageDelay; // frames until the damage shows
}
