/*
 * Groups the prizes by table_id, adds up their rates and reports a wrong sum at the group's first
 * row.
 */
using kvo.content.art;
using kvo.content.tables.sheets;

namespace kvo.content.tables.checks;

/// <summary>Checks that the chances of a draw's prizes add up to 100 percent.</summary>
sealed class PrizeCheck : ContentCheck
{
    protected override void Run(string folder, ArtLibrary art, SheetBook book, ContentErrors errors)
    {
        foreach (var prizes in book["gacha/prize"].Rows.GroupBy(prize => prize["table_id"]))
        {
            // A rate that is no number counts as 0.
            decimal sum = prizes.Sum(prize => decimal.TryParse(prize["rate"], out decimal rate) ? rate : 0);
            // The tolerance is for rounded rates: three of 33.33 make 99.99 and pass, three of
            // 33.3 make 99.9 and don't.
            if (Math.Abs(sum - 100) > 0.01m)
                errors.Add(prizes.First().Place, $"the rates of {prizes.Key} come to {sum} percent; expected 100");
        }
    }
}
