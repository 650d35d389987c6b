using kvo.content.tables.sheets;

namespace kvo.content.tables.derived;

/// <summary>
/// Creates the titles of headers from the fixed texts, which are written as "7" or "101: the page that has it".
/// </summary>
static class HeaderSheets
{
    public static void Add(SheetBook book)
    {
        var texts = book["fixed-texts"];
        var headers = texts.Derive("fixed-texts/headers", "id", "title");
        book.Add(headers);
        foreach (var text in texts.Rows.Where(text => text["template"] == "Header titles"))
            headers.Add(text.Line, [text["place"].Split(':')[0], text["text"]]);
    }
}
