/*
 * Splits a tag at its colons into a kind and a key, and picks the text by kind, mostly from the
 * row that the key names. Unknown kinds and failed lookups give an empty text, never null.
 */
namespace kvo.client.player;

/// <summary>Turns the reason of a present into a text, for example "shop.product:12".</summary>
public sealed class TagConvertManager : Singleton<TagConvertManager>
{
    public string ConvertTagMessage(string tag)
    {
        // "bingo.reward:7" gives the key "7"; a tag without a colon gives an empty key, and
        // anything after a second colon is ignored.
        var parts = tag.Split(':');
        var key = parts.Length > 1 ? parts[1] : "";
        return parts[0] switch
        {
            "loginbonus.stamp_reward" =>
                ById(key, static id => LoginBonusDataBase.Instance.GetTableData(id)?.box_message),
            "shop.product" => ById(key, static id => ShopDataBase.Instance.GetData(id) is { } row
                ? cMessageExpand.GetText(eMessage.COMMON_PURCHASE_ITEM, row.name)
                : null),
            "gacha.ex_prize" => cMessageExpand.GetText(eMessage.GACHA_SEND_PRESENT_BONUS),
            "serial_code.reward" => SerialCodeDataBase.Instance.GetCampaignDataByCode(key).reward_message ?? "",
            "bingo.reward" => ById(key, static id => BingoDataBase.Instance.GetBingoData(id)?.BoxMessage),
            _ => "",
        };
    }

    /// <summary>
    /// Keys such as "abc" or "0" give an empty text without calling find.
    /// </summary>
    static string ById(string key, Func<int, string?> find) =>
        int.TryParse(key, out int id) && id != 0 ? find(id) ?? "" : "";
}
