/*
 * Keeps the prizes of one table under a text id. Each look-up scans them in order and returns the
 * first that fits, or null if none does.
 */
namespace kvo.database;

public sealed class cSubSkillPrizeTable
{
    string id = "";
    cSubSkillPrizeData[] prizes = [];

    public string Id => id;
    public cSubSkillPrizeData[] Prizes => prizes;

    public cSubSkillPrizeData? FindUniqueSubSkillPrize() => prizes.FirstOrDefault(prize => prize.limitation > 0);

    public cSubSkillPrizeData? FindFeaturedSubSkillPrize() => prizes.FirstOrDefault(prize => prize.isFeatured);

    /// <summary>
    /// Prizes without a following table are skipped, so the first id that isn't empty counts.
    /// </summary>
    public string? GetNextTableId() => prizes.FirstOrDefault(prize => prize.nextTableId != "")?.nextTableId;
}
