/*
 * Fills a number into a message template, so the wording comes from the messages.
 */
namespace kvo.client.flow;

/// <summary>The shop's formats for numbers.</summary>
static class ShopText
{
    public static string Commas(long number) => cMessageExpand.GetText(eMessage.SHOP_COMMA_NUMBER, number);

    public static string Times(long count) => cMessageExpand.GetText(eMessage.CROSS_COUNT, count);
}
