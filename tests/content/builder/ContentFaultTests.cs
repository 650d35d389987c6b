/*
 * Spoils single words in a copy of the whole content and expects the build plan to report each
 * with its file and line. Both tests only list cases of file, text, replacement and message; Check
 * applies them all, plans once and compares. As the cases of one test share a single plan, none
 * may stop the build before the others are found.
 */
using kvo.content.builder;
using kvo.content.tests.tables;

namespace kvo.content.tests.builder;

/// <summary>
/// Some wrong words only matter when figures are composed, pictures are put into bundles, or draws get their pages,
/// long after their line was read.
/// </summary>
public sealed class ContentFaultTests
{
    /// <summary>
    /// Spoil replaces only the given piece, so the rest of a word stays: "oQuest" is the beginning
    /// of "oQuestProbability", which becomes "oQuestsProbability". The number 99999999999 is whole
    /// but beyond 2147483647, the largest int.
    /// </summary>
    [Fact]
    public void Wrong_words_that_matter_in_figures_and_records_are_reported_with_their_lines() => Check(
        ("look/poses.txt", "lean=2 head=-5", "lean=two head=-5", "lean: \"two\" is no number"),
        ("look/poses.txt", "mark=-24,-438", "", "the line says nothing of mark"),
        ("look/shapes/figures.txt", "#7569A6", "trim", "\"trim\" is a colour of units, "),
        ("tables.txt", "search/condition name=name by group", "", "\"m_filterBaseList <\" has no lines"),
        ("tables.txt", "Data/QuestProbability.asset : oQuest", "Data/QuestProbability.asset : oQuests",
            "there is no class \"oQuestsProbability\""),
        ("links.txt", "param/1 > abilities/weather", "param/first > abilities/weather", "\"first\" is no number"),
        ("links.txt", "when talent=DirectAttackPower", "when talents=DirectAttackPower",
            "\"abilities/talent\" has no column \"talents\""),
        ("game/abilities.tsv", "IsTutorial=1", "IsTutorial=99999999999",
            "triggerData is \"IsTutorial=99999999999\"; "));

    /// <summary>
    /// These cases stand apart from those above and get their own copy of the content and their own
    /// plan.
    /// </summary>
    [Fact]
    public void Wrong_words_that_matter_in_templates_and_bundles_are_reported_with_their_lines() => Check(
        ("game/gacha.tsv", "rin hayate goro", "rin hayata goro", "there is no unit \"hayata\""),
        ("game/banners.tsv", "Banner/Home/summer.png", "summer.png", "\"summer.png\" lies in no bundle"),
        ("look/figures.txt", "Effects/ef_10012/ef_10012.prefab", "ef_10012.prefab",
            "\"ef_10012.prefab\" lies in no bundle"),
        ("look/figures.txt", "Effects/ef_10046/ef_10046.prefab", "ef_10046", "\"ef_10046\" is no template; "),
        ("look/figures.txt", "= fx.dazed", "= fx.dazzled", "nothing moves as \"fx.dazzled\""));

    static void Check(params (string File, string Text, string Fault, string Message)[] cases)
    {
        using var content = new TestContent();
        // ToList matters: Select is lazy, and without it the files would still be unspoiled when
        // the plan is made.
        var expected = cases.Select(one => $"{content.Spoil(one.File, one.Text, one.Fault)}: {one.Message}").ToList();

        var told = Assert.Throws<ContentException>(() => ContentBuild.Plan(new BuildFolders(content.Folder, "", "")))
            .Errors.Select(static error => error.ToString()).ToList();

        // A message may go on after the expected beginning, and faults beyond the listed ones are
        // allowed.
        Assert.All(expected,
            start => Assert.Contains(told, fault => fault.StartsWith(start, StringComparison.Ordinal)));
    }
}
