/*
 * Finds wallet entries by full key or by its parts: "wallet.a.b" matches the same row as "a" and
 * "b". The full key is rebuilt for each row compared.
 */
namespace kvo.database;

public sealed class cWalletTemplateTable : DataTable<cWalletTemplate>
{
    public cWalletTemplate? GetData(string rid) => table.FirstOrDefault(row => row.GetRid() == rid);

    public cWalletTemplate? GetData(string category, string name) =>
        table.FirstOrDefault(row => row.category == category && row.name == name);
}
