using Prefs = kvo.client.player.Prefs;

namespace kvo.client.tests.player;

public sealed class PrefsTests
{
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
    public void A_document_is_read_as_far_as_it_makes_sense(string json, int favourite) =>
        Assert.Equal(favourite, ((HomePrefs)Prefs.Create("home_favorite", json)).FavoriteUnitCardId);

    [Fact]
    public void Keys_that_a_reply_doesnt_name_stay_and_the_order_is_that_of_their_arrival()
    {
        var held = new TutorialPrefs();
        held.UpdateBrowsing("rental_unlock", true).Update("note", 5);

        held.Update(Prefs.Create("tutorial_browsing", """{"sub_story_unlock":true,"note":"日本"}"""));

        Assert.Equal((true, true, false),
            (held.IsBrowsing("rental_unlock"), held.IsBrowsing("sub_story_unlock"), held.IsBrowsing("note")));
        Assert.Equal("""{"rental_unlock":true,"note":"日本","sub_story_unlock":true}""", held.ToJson());
    }
}
