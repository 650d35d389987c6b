/*
 * Plain data of one equipment; PlayerUnit puts the slot, 1 to 4, into invId.
 */
namespace ServerData;

public sealed class PlayerEquipment
{
    public int count;
    public int invId;
    public string equipmentId = "";
    public long exp;
}
