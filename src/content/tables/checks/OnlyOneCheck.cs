using System.Text.RegularExpressions;
using kvo.content.art;
using kvo.content.tables.sheets;

namespace kvo.content.tables.checks;

/// <summary>
/// Finds support units, costumes and skill keys that come from two places. A player can have each of them only once,
/// and would get nothing new in the second place.
/// </summary>
sealed partial class OnlyOneCheck : ContentCheck
{
    /// <summary>Finds rewards such as "bom 206 1" and "item item.unit_skin.2_1 1".</summary>
    [GeneratedRegex(@"\b(bom \d+|item\.(?:unit_skin|exskill_key)\.\S+) \d")]
    private static partial Regex Reward();

    protected override void Run(string folder, ArtLibrary art, SheetBook book, ContentErrors errors)
    {
        var givers = new Dictionary<string, SheetRow>();
        foreach (var row in book.Names.SelectMany(name => book[name].Rows))
            foreach (Match reward in row.Sheet.Columns.SelectMany(column => Reward().Matches(row[column])))
            {
                string thing = reward.Groups[1].Value;
                // Derived tables repeat lines of others.
                if (givers.TryAdd(thing, row) || givers[thing] is var first
                    && first.Place == row.Place)
                    continue;

                errors.Add(row.Place, $"gives \"{thing}\", which players already get from {first.Place}");
            }
    }
}
