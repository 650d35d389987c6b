using kvo.content.art;
using kvo.content.tables.sheets;

namespace kvo.content.tables.checks;

/// <summary>Checks the numbers of extra attack motions in talents. There are six of them.</summary>
sealed class MotionCheck : ContentCheck
{
    const int Last = 6;

    /// <summary>
    /// The position of the motion's number among those of the talent. 0 and -1 are for the usual motion.
    /// </summary>
    static readonly Dictionary<string, int> Places = new()
    {
        ["PlayAttack"] = 0, ["ChangeAttackMotion"] = 0, ["Immortal"] = 0, ["Revival"] = 1, ["Critical"] = 2,
        ["MultiShot"] = 2,
    };

    protected override void Run(string folder, ArtLibrary art, SheetBook book, ContentErrors errors)
    {
        foreach (string table in new[] { "abilities", "skills", "enemies", "quests" })
            foreach (var talent in book[$"{table}/talent"].Rows)
                if (Places.TryGetValue(talent["talent"], out int place)
                    && talent["param"].Split('/').ElementAtOrDefault(place) is { } motion
                    && !(int.TryParse(motion, out int number) && number is >= -1 and <= Last))
                    errors.Add(talent.Place,
                        $"{talent["talent"]} plays the attack motion \"{motion}\"; expected -1 to {Last}");
    }
}
