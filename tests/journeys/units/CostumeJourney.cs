using kvo.client;
using kvo.client.home;
using kvo.client.player;
using kvo.client.ui;
using kvo.client.units;
using kvo.engine.input;

namespace kvo.journeys.units;

public sealed class CostumeJourney
{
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
        rack.Select("1");
        game.Driver.WaitFor<WindowChangeSkinPopup>();
        game.Show("costume-offered");
        game.Driver.Press(Key.Escape);

        game.Give($"item.unit_skin.{Suzu}_1");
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
        game.Driver.WaitUntil(() => home.GetAllBelow<StandingPicture>().Single().ResourceId == Yukata,
            "she wears it at home");
        game.Driver.WaitFor("Footer/Story/Badge"); // The costume has brought a story.
        game.Show("costume-home");
    }
}
