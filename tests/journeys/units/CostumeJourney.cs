/*
 * Dresses a unit in a costume and checks that the pages which draw her follow. The first test goes
 * from the unit's details to the home screen and also tries the costume before it is owned; the
 * second comes from the profile and raises the unit on the way. Both make her the favourite first,
 * since the home screen has to show this unit. What she wears is recognised by the ResourceId of
 * her data and of the drawn StandingPicture.
 */
using kvo.client;
using kvo.client.friends;
using kvo.client.home;
using kvo.client.player;
using kvo.client.ui;
using kvo.client.units;
using kvo.engine.input;
using kvo.engine.text;

namespace kvo.journeys.units;

public sealed class CostumeJourney
{
    /// <summary>
    /// Suzu is a card id, while Yukata is the ResourceId that she has once costume 1 is worn. The
    /// costume's item joins the card and the costume number: item.unit_skin.2_1.
    /// </summary>
    const int Suzu = 2, Yukata = 30105;

    [Fact]
    public void A_costume_can_be_worn_and_is_shown_in_the_home()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Give($"unit.{Suzu}");
        UserData.Instance.HomePrefs.SetFavoriteUnitCard(Suzu);
        UserData.Instance.HomePrefs.Commit();
        game.Driver.Tap("ユニット");
        game.Driver.WaitFor<cUnitStatePageUnitSelect>();
        int unit = UserData.Instance.GetUnitIdToInvId(Suzu);
        HomeWindowPageUnitDetailRework.Open(unit, getShiftFunction: null);
        game.Driver.WaitFor<HomeWindowPageUnitDetailRework>();
        game.Driver.Tap("衣装");
        var rack = game.Driver.WaitFor<WindowMenuDressUp>();
        game.Show("costume");
        // The costume isn't owned yet, and choosing it opens a popup all the same. The rack marks
        // it in the meantime.
        rack.Select("1");
        game.Driver.WaitFor<WindowChangeSkinPopup>();
        game.Show("costume-offered");
        game.Driver.Press(Key.Escape);
        // After the popup is dismissed the frame must return to tag "0", the clothes she has on.
        // Single also demands that no second icon is framed.
        game.Driver.WaitUntil(() => rack.Object.GetAllBelow<CharaFaceResourceIcon>()
            .Single(static icon => icon.Object.Find("SelectIconFrame")!.IsActive).IconTag == "0",
            "the frame is back on what she wears");

        game.Give($"item.unit_skin.{Suzu}_1");
        // The same choice again, now with the item in hand, offers the button that puts the
        // costume on.
        rack.Select("1");
        game.Driver.WaitFor<WindowChangeSkinPopup>();
        game.Show("costume-choose");
        game.Driver.Tap("着がえる");
        game.Driver.WaitUntil(() => GameDataFactory.Instance.CreatePossUnitFromInvId(unit)!.ResourceId == Yukata,
            "the server knows what she wears");
        game.Show("costume-worn");
        game.Driver.Press(Key.Escape);
        game.Driver.Tap("ホーム");
        var home = game.Driver.WaitFor<cHomeUnitPlayer>().Object;
        // The home object can exist before its picture has changed, so the drawn resource is
        // polled.
        game.Driver.WaitUntil(() => home.GetAllBelow<StandingPicture>().Single().ResourceId == Yukata,
            "she wears it at home");
        game.Driver.WaitFor("Footer/Story/Badge"); // The costume has brought a story.
        game.Show("costume-home");
    }

    [Fact]
    public void A_unit_that_is_dressed_and_raised_from_the_profile_is_seen_so_there_and_at_home()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Give($"unit.{Suzu}");
        game.Give($"item.unit_skin.{Suzu}_1");
        int unit = UserData.Instance.GetUnitIdToInvId(Suzu);
        UserData.Instance.HomePrefs.SetFavoriteUnitCard(Suzu);
        UserData.Instance.UpdateHomeUnit();
        // Makes her the unit lent out in slot 0 as well, before the profile is opened.
        UserData.Instance.UpdateLendUnit(0, unit);
        game.TapThrough("Whole/Player", "お出迎えを変える", "くわしく見る", "衣装");
        game.Driver.WaitFor<WindowMenuDressUp>().Select("1");
        game.Driver.Tap("着がえる");
        // The training happens while her details are open above the profile, so the profile has to
        // refresh its level on return as well as her clothes.
        game.Arrange(call => call.Units.Train(call.Player.Units.Change(unit), 9_999));
        // Read after the training, so the profile is compared with the raised level.
        string level = $"{GameDataFactory.Instance.CreatePossUnitFromInvId(unit)!.Level}";
        game.TapThrough("BackButton", "決定");
        var profile = game.Driver.WaitFor<MyProfilePage>().Object;
        game.Driver.WaitUntil(() => profile.GetAllBelow<StandingPicture>().Single().ResourceId == Yukata,
            "the profile shows what she wears");
        // Inactive labels are left out: a hidden label with the right number wouldn't count as
        // shown.
        Assert.Contains(profile.GetAllBelow<TextLabel>(withInactive: false), label => label.Text == level);
        game.Driver.Tap("BackButton");
        var home = game.Driver.WaitFor<cHomeUnitPlayer>().Object;
        Assert.Equal(Yukata, home.GetAllBelow<StandingPicture>().Single().ResourceId);
    }
}
