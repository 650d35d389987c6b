using kvo.content.tables.sheets;

namespace kvo.content.tables.checks;

/// <summary>Talents may let somebody strike with one of his further attack motions; there are six of them.</summary>
static class MotionCheck
{
    const int Last = 6;

    /// <summary>Which number of a talent tells the motion; 0 and -1 stand for the ordinary one.</summary>
    static readonly Dictionary<string, int> Places = new()
    {
        ["PlayAttack"] = 0, ["ChangeAttackMotion"] = 0, ["Immortal"] = 0, ["Revival"] = 1, ["Critical"] = 2,
        ["MultiShot"] = 2,
    };

    public static void Run(SheetBook book, TableErrors errors)
    {
        foreach (string table in new[] { "abilities", "skills", "enemies", "quests" })
            foreach (var talent in book[$"{table}/talent"].Rows)
                if (Places.TryGetValue(talent["talent"], out int place)
                    && talent["param"].Split('/').ElementAtOrDefault(place) is { } motion
                    && !(int.TryParse(motion, out int number) && number is >= -1 and <= Last))
                    errors.Add(talent.Sheet.File, talent.Line,
                        $"{talent["talent"]} plays the attack motion \"{motion}\"; expected -1 to {Last}");
    }
}
