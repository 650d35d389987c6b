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
        content.Spoil("look/moves.txt", "shot hammer", "shot hummer");
        string[] expected =
        [
            content.Spoil("look/moves.txt", "spark dead", "spark dead\nspark dead")
                + ": \"spark dead\" isn't complete",
            content.Spoil("look/recipes.txt", "goro ", "goro  ")
                + ": weapon is \"hammer\"; moves.txt has no line \"shot\"",
            content.Spoil("look/poses.txt", "enemy moku   foot", "enemy moku   hoof")
                + ": moku needs \"enemy.moku.hoof\"",
            content.Spoil("look/effects.txt", "effect hit", "effect none 12\n fx.none | 0 size=1\neffect hit")
                + ": none needs \"fx.none\"",
            content.Spoil("look/album.txt", "kumori 6", "kumorri 6") + ": \"kumorri\" is neither a unit nor an enemy",
            content.Spoil("look/album.txt", "light=#16305A:66", "light=nihgt:66") + ": \"nihgt:66\" is no light",
            content.Spoil("look/maps.txt", "land=snow size", "land=snow land=snow size") + ": \"land\" stands twice",
            content.Spoil("look/maps.txt", "like=lake", "like=lkae")
                + ": map lakenight: is like \"lkae\"; expected the name of another map",
        ];

        var faults =
            Assert.Throws<ContentException>(() => ArtLibrary.Read(Path.Combine(content.Folder, "look"))).Errors.Select(
                error => $"look/{error}").ToList();

        Assert.All(expected,
            start => Assert.Contains(faults, fault => fault.StartsWith(start, StringComparison.Ordinal)));
    }
}
