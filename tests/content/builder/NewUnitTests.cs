/*
 * Plans the build before and after adding a unit and compares the two lists of files. The four
 * lines go into the recipes, units, profiles and voices, tied together by the name "newcomer". New
 * paths show what the unit brings; changed keys of old paths show what would have to be made
 * again.
 */
using kvo.content.builder;
using kvo.content.tests.tables;

namespace kvo.content.tests.builder;

public sealed class NewUnitTests
{
    /// <summary>"docs/content.md" promises this.</summary>
    [Fact]
    public void Four_lines_make_a_unit_with_all_its_pictures_motions_and_voices()
    {
        using var content = new TestContent();
        var before = FilesOf(content.Folder);
        content.AddLine("look/recipes.txt",
            "newcomer job=sword attr=fire hair=#C03A50 hairForm=pony eye=#2E6FD0 eyes=open mouth=smile "
                + "coat=tunic main=rose weapon=sword hold=sword");
        // The file is separated by tabs, so no value here may contain a space. The last one,
        // 39999, is the number found in the paths below.
        content.AddLine("game/units.tsv",
            ("999 newcomer シンジン しんじん Unit 2 101 1 2 1 1 1 1 1200 300 90 60 1 2 900 Normal Ground "
                + "101 1011 0 0 0 202 201 207 205 216 39999").Replace(' ', '\t'));
        content.AddLine("game/profiles.tsv", "newcomer シンジン しんじん".Replace(' ', '\t'));
        content.AddLine("sound/voices.txt", "speaker newcomer 300 1.06 .05 1.1 1 .8 .1 | ya a | se i | fu fu");

        var after = FilesOf(content.Folder);
        var made = after.Keys.Except(before.Keys).Order(StringComparer.Ordinal).ToList();
        Assert.Equal(30, made.Count(path => path.StartsWith("Voice/ch_39999_", StringComparison.Ordinal)));
        string[] looks =
        [
            "Character/ch_39999/ch_39999_0/ch_39999_0.prefab",
            "Character/ch_39999/cutin_39999_0/cutin_39999_0.png",
            "Character/ch_39999/grasp_39999_0/grasp_39999_0.png",
            "Character/ch_39999/icon_39999_0/icon_39999_0.png",
            "MasterData/UnitCard/unit_999.asset",
            "pose/pose_39999_0/pose_39999_0.prefab",
        ];
        Assert.Empty(looks.Except(made));

        // Nothing else is drawn or spoken again because of the new unit.
        var changed = before.Where(file => after[file.Key] != file.Value).Select(file => file.Key);
        // Tables may change, as they list the new unit. Looking up each old path also throws if a
        // file has vanished.
        Assert.All(changed, path => Assert.EndsWith(".asset", path));
    }

    /// <summary>
    /// Maps each path to the key of its content. ToDictionary throws if two bundles hold the same
    /// path.
    /// </summary>
    static Dictionary<string, string> FilesOf(string folder) =>
        ContentBuild.Plan(new BuildFolders(folder, "", "")).Hosted.SelectMany(bundle => bundle.Files)
            .ToDictionary(file => file.Path, file => file.Key);
}
