/*
 * Checks how Prefs.Create reads JSON for a preference name, and how a partial reply merges into
 * preferences already held.
 */
using Prefs = kvo.client.player.Prefs;

namespace kvo.client.tests.player;

public sealed class PrefsTests
{
    /// <summary>
    /// 4294968297 is 2^32 + 1001, so its low 32 bits give 1001. A string, a fraction, a repeated
    /// key or a broken document yields 0 instead of an exception.
    /// </summary>
    [Theory]
    [InlineData("""{"fav_unit_card":1001}""", 1001)]
    [InlineData("""{"fav_unit_card":4294968297}""", 1001)]      // 32 bits of it
    [InlineData("""{"fav_unit_card":"1001"}""", 0)]
    [InlineData("""{"fav_unit_card":1.5}""", 0)]
    [InlineData("""{"other":{"a":[1,null,"x"]}}""", 0)]
    [InlineData("""{"fav_unit_card":1,"fav_unit_card":2}""", 0)]
    [InlineData("[1001]", 0)]
    [InlineData("no json", 0)]
    [InlineData("", 0)]
    public void Invalid_preferences_have_their_default_value(string json, int favourite) =>
        Assert.Equal(favourite, ((HomePrefs)Prefs.Create("home_favorite", json)).FavoriteUnitCardId);

    [Fact]
    public void Preferences_that_a_reply_does_not_name_are_kept()
    {
        var held = new TutorialPrefs();
        held.UpdateBrowsing("rental_unlock", true).Update("note", 5);

        held.Update(Prefs.Create("tutorial_browsing", """{"sub_story_unlock":true,"note":"日本"}"""));

        Assert.Equal((true, true, false),
            (held.IsBrowsing("rental_unlock"), held.IsBrowsing("sub_story_unlock"), held.IsBrowsing("note")));
        // A replaced value keeps its place and a new name goes to the end.
        Assert.Equal("""{"rental_unlock":true,"note":"日本","sub_story_unlock":true}""", held.ToJson());
    }
}
