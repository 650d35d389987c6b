namespace kvo.client.flow;

/// <summary>How the shop writes numbers.</summary>
static class ShopText
{
    public static string Commas(long number) => cMessageExpand.GetText(eMessage.SHOP_COMMA_NUMBER, number);

    public static string Times(long count) => cMessageExpand.GetText(eMessage.CROSS_COUNT, count);
}
