/*
 * Creates dialogs and list widgets straight from their prefabs, fills them through Setup and
 * compares what they show with the data that was handed in. The dialogs are opened by
 * WindowPageManager, while the shop row and the friend card are copied from a loaded template and
 * hung below the header. That is why each test goes home first. Loading reports through a
 * callback, so a test has to wait for the object before it uses it.
 */
using kvo.client;
using kvo.client.events;
using kvo.client.flow;
using kvo.client.friends;
using kvo.client.player;
using kvo.client.shop;
using kvo.client.ui;
using kvo.database;
using kvo.engine.scene;
using kvo.engine.text;
using ServerData;

namespace kvo.journeys.home;

/// <summary>Pages and widgets that no screen uses yet have to work as well.</summary>
public sealed class ReceiptJourneys
{
    [Fact]
    public void Received_presents_are_listed()
    {
        using var game = new PlayedGame();
        game.GoHome();
        WindowPageManager.Instance.OpenDialog<cPresentAcceptPage>("UI/Present/Present_Accept.prefab",
            static page => page.Setup([new ItemData("wallet.point.gold", 500), new ItemData("unit.16", 1)]));
        game.Driver.WaitFor<cPresentAcceptPage>();
        // The rows must keep the order of the data: 500 gold first, then one unit.
        Assert.Equal(["×500", "×1"], Values<cPresentAcceptPage>());
        game.Show("present-accept");
        game.Driver.Tap("OK");
        // The next dialog has an OK button as well, so this one must be gone before the other is
        // opened.
        game.Driver.WaitUntil(static () => SceneObject.FindAnywhere<cPresentAcceptPage>() == null, "it is put away");

        WindowPageManager.Instance.OpenDialog<cMissionRecivedReward>("UI/Mission/Mission_Received.prefab",
            static page => page.Setup([new cReward("point", "gold", 7)]));
        game.Driver.WaitFor<cMissionRecivedReward>();
        Assert.Equal(["×7"], Values<cMissionRecivedReward>());
        game.Driver.Tap("OK");
        game.Driver.WaitUntil(static () => SceneObject.FindAnywhere<cMissionRecivedReward>() == null, "it is put away");
    }

    [Fact]
    public void A_prayer_can_not_be_bought_again_while_it_works()
    {
        using var game = new PlayedGame();
        game.GoHome();
        // Stays null until the callback has run, which the wait below relies on.
        cShopListItemPrayer? row = null;
        GeneralResourceLoader.Instance.LoadAssetAsync<SceneObject>("UI/Shop/Shop_Prayer.prefab", template =>
            row = template!.Copy(SceneObject.FindAnywhere<cHeader>()!.Object).Get<cShopListItemPrayer>());
        game.Driver.WaitUntil(() => row != null, "the row is there");
        // Setup also fills ShopData, which is read below to find the name of the prayer, so it has
        // to come first.
        row!.Setup(cShopData.Category.Prayer, 102);
        Assert.True(game.Driver.Find("Shop_Prayer/Exchange") != null);

        // Writes the running prayer directly into the manager, under the name of the row's first
        // reward and with an end one hour from now. The row takes notice at the next Setup.
        cPrayManager.Instance.m_InInvocatingPrayDic[row.ShopData.shopItems.Rewards.First().Name] =
            new cPrayManager.InInvocatingPrayData(1, ClientTime.Now.AddHours(1));
        row.Setup(cShopData.Category.Prayer, 102);
        game.Driver.Wait(0.5f);
        game.Show("prayer");
        Assert.Null(game.Driver.Find("Shop_Prayer/Exchange"));
        // Two hours are more than the one hour the prayer lasts. The entry isn't removed by the
        // test, so the row has to go by its end time.
        game.Game.Host.Skip(TimeSpan.FromHours(2));
        row.Setup(cShopData.Category.Prayer, 102);
        Assert.NotNull(game.Driver.Find("Shop_Prayer/Exchange"));
    }

    [Theory]
    [InlineData(false, false, "None")]
    [InlineData(true, false, "Mine")]
    [InlineData(false, true, "Theirs")]
    [InlineData(true, true, "Both")]
    public void A_friend_is_listed_with_a_unit_and_the_direction_of_following(
        bool isFollowed, bool isFollower, string mark)
    {
        using var game = new PlayedGame();
        game.GoHome();
        cFriendListCell? cell = null;
        GeneralResourceLoader.Instance.LoadAssetAsync<SceneObject>("UI/Menu/Menu_Friend_Cell.prefab", template =>
            cell = template!.Copy(SceneObject.FindAnywhere<cHeader>()!.Object).Get<cFriendListCell>());
        game.Driver.WaitUntil(() => cell != null, "the card is there");
        var unit = GameDataFactory.Instance.CreatePlayerData(16)!;
        // The unit has card 16 like the friend's record, and the hour 7, minute 3 and second 20
        // must appear as "07:03:20", with zeros filled in.
        cell!.Setup("HAMA0002", new Friend("HAMA0002", "コウ", "", 2, 16, 0, Array.Empty<UnitBasisData>(), isFollowed,
            isFollower, 0, false, new DateTime(2024, 1, 2, 7, 3, 20)), unit);
        game.Driver.Wait(0.5f);

        Assert.Equal(("コウ", unit.FullName, "07:03:20"), (Text("Name"), Text("Unit"), Text("Login")));
        // Assert.Single fails on none as well as on two, so exactly one mark may be active.
        // Following alone gives "Mine", being followed back alone "Theirs".
        Assert.Equal(mark, Assert.Single(cell!.Object.Find("Follow")!.Children, static child => child.IsActive).Name);
        if (isFollowed && isFollower) game.Show("friend-cell");

        // A missing label gives null, which then shows up as a difference in the comparison
        // instead of an exception.
        string? Text(string name) => cell!.Object.Find<TextLabel>(name)?.Text;
    }

    /// <summary>
    /// Reads the "Value" label of each active row from top to bottom and leaves inactive rows out.
    /// The dialog must be open, and its prefab must have the list under this path, as both dialogs
    /// here do.
    /// </summary>
    static IEnumerable<string> Values<T>() where T : Component =>
        SceneObject.FindAnywhere<T>()!.Object.Find("WindowBase/List/View/Content")!.Children
            .Where(static row => row.IsActive).Select(static row => row.Find<TextLabel>("Value")!.Text);
}
