namespace kvo.client.flow;

/// <summary>How the shop writes numbers.</summary>
static class ShopText
{
    public static string Commas(long number) =>
        cMessageExpand.GetMessage(eMessage.SHOP_COMMA_NUMBER, number).message;

    public static string Times(long count) => cMessageExpand.GetMessage(eMessage.CROSS_COUNT, count).message;
}
