using kvo.content.tables.sheets;
using kvo.database;

namespace kvo.content.tables.derived;

/// <summary>Calculates the places of markers from the height of the figures.</summary>
static class MarkerSheets
{
    /// <summary>
    /// The size of units: the percentage of their drawings at which they are shown. 100 pixels of the map are one unit
    /// of the battle.
    /// </summary>
    const float UnitSize = 62f;

    /// <summary>The places of the markers, relative to the height of a figure.</summary>
    static readonly (cCharacterUIOffsetDataTable.Type Marker, float X, float Y)[] Places =
    [
        (cCharacterUIOffsetDataTable.Type.OverheadDefault, 0f, 1.08f),
        (cCharacterUIOffsetDataTable.Type.EffectDefault, 0f, 0.45f),
        (cCharacterUIOffsetDataTable.Type.StunEffect, 0f, 0.96f),
        (cCharacterUIOffsetDataTable.Type.BlowOffCenter, 0f, 0.45f),
        (cCharacterUIOffsetDataTable.Type.TokenLeg, 0f, 0f),
        (cCharacterUIOffsetDataTable.Type.TokenGround, 0.45f, 0f),
        (cCharacterUIOffsetDataTable.Type.TokenFly, 0.35f, 0.9f),
    ];

    public static void Add(SheetBook book, ContentErrors errors)
    {
        var heights = book["figures"].Rows.ToDictionary(figure => figure["recipe"], figure => figure["height"]);
        Add(book, "figures/units", book["units"].Rows.Concat(book["supports"].Rows),
            recipe => heights.GetValueOrDefault(recipe, heights.GetValueOrDefault("unit", "")), errors);
        Add(book, "figures/enemies", book["enemies"].Rows, recipe => heights.GetValueOrDefault(recipe, ""), errors);
    }

    static void Add(SheetBook book, string name, IEnumerable<SheetRow> cards, Func<string, string> heightOf,
        ContentErrors errors)
    {
        var markers = book["figures"].Derive(name, "id", "type", "pos");
        book.Add(markers);
        foreach (var card in cards)
        {
            if (!float.TryParse(heightOf(card["recipe"]), out float height))
            {
                errors.Add(card.Place, $"figures.tsv doesn't tell how tall \"{card["recipe"]}\" is");
                continue;
            }

            float size = UnitSize;
            if (card.Sheet.Has("drawSize") && !float.TryParse(card["drawSize"], out size))
                continue;

            height *= size / 100f / 100f;
            foreach (var (marker, x, y) in Places)
                markers.Add(card.Line,
                    [card["id"], $"{marker}",
                    $"{x * height:0.###},{y * height:0.###},0"]);
        }
    }
}
