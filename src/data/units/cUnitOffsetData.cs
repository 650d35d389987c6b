/*
 * Places the pictures of one look; unit_id and skin_type together form the key that
 * cUnitOffsetDataTable searches by.
 */
namespace kvo.database;

public sealed class cUnitOffsetData
{
    public int unit_id; // the resource id
    public int skin_type;
    public Offset offset = new();
}
