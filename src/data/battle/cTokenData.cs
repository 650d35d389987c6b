namespace kvo.database;

/// <summary>A token that a unit can put on the field. Times are in frames.</summary>
public class cTokenData : DataRow
{
    public string name = "";
    public eTokenCategory category;
    public int cost = -1; // -1: what the unit costs
    public int summonIndex; // the card whose values it has; -1: its owner's
    public eBoneType enchantBone;
    public int time;
    public int stock = 1;
    public int simultaneous = -1; // -1: any number
    public int exclude; // from so many on it takes a place among the deployed
    public int standby;
    public int interval;
    public bool directionLock;
    public eTokenDamageType damageType;
    public bool isAttack;
    public eSummonPointType summonType;
    public float offsetX;
    public float offsetY;
}
