/*
 * Appends a row to "shop/shop_data" for each unit that a ticket offers, at the price of one
 * ticket. It needs the shop, the units and the tickets in the book beforehand.
 */
using kvo.content.tables.sheets;

namespace kvo.content.tables.derived;

/// <summary>
/// Creates the offers that exchange a ticket for a unit of the player's choice. They aren't shown in the shop.
/// </summary>
static class TicketSheets
{
    /// <summary>
    /// Unit 45 on the third ticket gets 90000 + 2 * 1000 + 45 = 92045. Units need ids below 1000 to
    /// stay within their ticket's range. The ticket counts by its position, so a line inserted
    /// above it changes its ids.
    /// </summary>
    const int FirstId = 90_000, IdsPerTicket = 1000;

    public static void Add(SheetBook book)
    {
        var goods = book["shop/shop_data"];
        var units = book["units"].Rows.ToDictionary(unit => unit["id"]);
        var tickets = book["shop/select_ticket"].Rows;
        for (int number = 0; number < tickets.Count; number++)
        {
            var ticket = tickets[number];
            foreach (string unit in ticket["units"].Split(',', StringSplitOptions.RemoveEmptyEntries))
            {
                if (!units.TryGetValue(unit, out var card)) continue; // reported as a broken link

                var cells = new Dictionary<string, string>
                {
                    ["id"] = $"{FirstId + number * IdsPerTicket + card.Whole("id")}",
                    ["tab_category"] = "0",
                    ["name"] = card["charaName"],
                    ["price_category"] = "sel_ticket",
                    ["price_name"] = ticket["ticket"],
                    ["price"] = "1",
                    ["iconWalletCategory"] = "unit",
                    ["iconWalletName"] = unit,
                    ["shopItems"] = $"unit {unit} 1",
                };
                // Cells have to follow the columns of the shop; those not named above stay empty.
                goods.Add(ticket.Line, [.. goods.Columns.Select(column => cells.GetValueOrDefault(column, ""))]);
            }
        }
    }
}
