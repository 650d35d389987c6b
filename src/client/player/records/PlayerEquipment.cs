namespace ServerData;

public sealed class PlayerEquipment : Base
{
    public int count;
    public int invId;
    public string equipmentId = "";
    public long exp;
}
