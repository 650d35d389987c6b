/*
 * Spoils many lines in a copy of the content, reads the art library once and expects a report for
 * each of them. Spoil replaces a piece of text and returns the file and line, which forms the
 * beginning of the expected message. Since all faults are made before the single read, the test
 * also shows that reading goes on after an error. A new case needs a text that exists in the files
 * and must not hide the fault of another case.
 */
using kvo.content.art;
using kvo.content.tests.tables;

namespace kvo.content.tests.art;

/// <summary>Incomplete drawings are reported with the missing part and the line that needs it.</summary>
public sealed class LookFaultTests
{
    [Fact]
    public void All_missing_pieces_are_reported_together()
    {
        using var content = new TestContent();
        // The returned place isn't used, because the fault shows up elsewhere: a unit in
        // recipes.txt carries a hammer for which moves.txt now has no "shot" line.
        content.Spoil("look/moves.txt", "shot hammer", "shot hummer");
        // The calls run in this order while the array is filled. The case of "goro" adds just a
        // space, which harms nothing but yields the line where the missing hammer is reported.
        string[] expected =
        [
            content.Spoil("look/moves.txt", "spark dead", "spark dead\nspark dead")
                + ": a word is missing, wrong or unknown",
            content.Spoil("look/moves.txt", "clip walk 24", "clip walk 99000000")
                + ": \"99000000\" is no whole number from 0 to ",
            content.Spoil("look/moves.txt", "eyes=keen mouth=open", "eyes=keen mouth=opn")
                + ": mouth is \"opn\"; expected ",
            content.Spoil("look/recipes.txt", "goro ", "goro  ")
                + ": weapon is \"hammer\"; moves.txt has no line \"shot\"",
            content.Spoil("look/poses.txt", "enemy moku   foot", "enemy moku   hoof")
                + ": needs \"enemy.moku.hoof\"",
            content.Spoil("look/poses.txt", "tetsu 680,562 0.74 calm", "tetsuo 680,562 0.74 calm")
                + ": \"tetsuo\" is neither a unit nor an enemy",
            content.Spoil("look/poses.txt", "ume 560,558 0.76 joy", "ume 560,558 0.76 joj") + ": \"joj\" is no mood",
            content.Spoil("look/poses.txt", "mood surprise eyes=wide", "mood surprise eyes=wild")
                + ": eyes is \"wild\"; expected ",
            content.Spoil("look/poses.txt", "coat plate ", "coat plait ") + ": coat is \"plait\"; expected ",
            content.Spoil("look/effects.txt", " fx.burst8 | 2 size=.8", " fx.none | 2 size=.8") + ": needs \"fx.none\"",
            content.Spoil("look/effects.txt", "tint sky at 14,-44", "tint skj at 14,-44") + ": \"skj\" is no colour",
            content.Spoil("look/album.txt", "kumori 6", "kumorri 6") + ": \"kumorri\" is neither a unit nor an enemy",
            content.Spoil("look/album.txt", "light=#16305A:66", "light=nihgt:66") + ": \"nihgt:66\" is no light",
            content.Spoil("look/maps.txt", "land=snow size", "land=snow land=snow size") + ": \"land\" stands twice",
            content.Spoil("look/maps.txt", "like=lake", "like=lkae")
                + ": is like \"lkae\"; expected the name of another map",
        ];

        var faults =
            Assert.Throws<ContentException>(() => ArtLibrary.Read(Path.Combine(content.Folder, "look"))).Errors.Select(
                static error => error.ToString()).ToList();

        // Messages are compared by their beginning, since lists of allowed words may follow
        // "expected". Further faults, such as those that follow from a spoiled line, don't fail
        // the test.
        Assert.All(expected,
            start => Assert.Contains(faults, fault => fault.StartsWith(start, StringComparison.Ordinal)));
    }
}
