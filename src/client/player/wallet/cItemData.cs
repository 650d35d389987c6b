/*
 * Joins an item's entry in the tables with the player's number of it; only the number can change,
 * and MaxValue doesn't limit it here.
 */
namespace kvo.client.player;

public sealed class cItemData(cItemTemplate data, long value)
{
    public cItemTemplate Data => data;
    public long Value { get; set; } = value;

    public string Id => data.item_id;
    public string Name => data.display_name;
    public long MaxValue => data.val_cap;
    public string Text => data.text;
}
