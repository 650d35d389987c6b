/*
 * Offers the banner groups as one array, in table order.
 */
namespace kvo.database;

public sealed class cGachaEnclosureDataTable : DataTable<cGachaEnclosureDataGroup>
{
    public cGachaEnclosureDataGroup[] Enclosures => table;
}
