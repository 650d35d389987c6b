/*
 * Taps buttons that can't be used at the moment and expects a text with the reason. Touch does
 * this for one button and returns once the text has gone, so the next reason isn't mistaken for
 * the last. Between the calls the tests move from page to page and bring about the state that
 * greys each button, such as a copy in progress or an empty team.
 */
using kvo.client.player;
using kvo.client.units;

namespace kvo.journeys.units;

public sealed class GreyButtonJourneys : Journey
{
    [Fact]
    public void Grey_buttons_on_the_pages_of_a_unit_say_why_they_are_grey()
    {
        const int haru = 1;
        using var game = new PlayedGame(Folder);
        game.GoHome();
        HomeWindowPageUnitDetailRework.Open(UserData.Instance.GetUnitIdToInvId(haru), getShiftFunction: null);
        game.Driver.WaitFor<HomeWindowPageUnitDetailRework>();
        Touch(game, "Skin", "このユニットの衣装は、まだありません");

        game.Driver.Tap("覚醒");
        game.Driver.WaitFor<AwakeAbilityDialog>();
        // The unit has been given no points, so the first lantern can't be lit, and for the same
        // reason there is nothing to reset.
        Touch(game, "WindowBase/Lantern1", "覚醒ポイントが足りません");
        Touch(game, "WindowBase/Reset", "いまは、何も覚醒していません");
        game.Driver.Press(kvo.engine.input.Key.Escape);
        game.Driver.Wait(1f);

        game.Driver.Tap("レベルアップ");
        game.Driver.WaitFor<cPopupUnitLevelUp>();
        // No item has been chosen since the page opened, which is what keeps the button grey.
        Touch(game, "育成する", "先に、アイテムを選んでください");
        game.Driver.Tap("WindowBase/Close");

        game.Driver.Tap("装備・クラス");
        game.Driver.WaitFor<EquipDialog>();
        Touch(game, "WindowBase/ClassChange", "Lv 35と、装備4つが必要です");
    }

    [Fact]
    public void Grey_buttons_of_a_deck_say_why_they_are_grey()
    {
        using var game = new PlayedGame(Folder);
        game.GoHome();
        game.Driver.Tap("編成");
        game.Driver.WaitFor<cUnitStatePageDeckList>();
        // The second half of a double click reaches the grey button that pastes.
        var copy = game.Driver.WaitForTouch("コピー");
        game.Driver.Tap(copy);
        game.Driver.Tap(copy);
        // The second tap of the pair must stay silent. After the pause below, the same button does
        // give its reason.
        Assert.Null(game.Driver.Find("貼りつける先のチームを選んでください"));
        game.Driver.Wait(0.5f);
        Touch(game, "Paste", "貼りつける先のチームを選んでください");
        Touch(game, "Bundle", "コピーが終わると、使えます");
        // The second half of a double click reaches the button that empties the team.
        var end = game.Driver.WaitForTouch("やめる");
        game.Driver.Tap(end);
        game.Driver.Tap(end);
        game.Driver.Tap("チーム2");
        // Team 2 is empty, so here the copy button is the grey one.
        Touch(game, "Copy", "空のチームは、コピーできません");
    }

    [Fact]
    public void The_tab_of_the_islanders_says_how_to_meet_them()
    {
        using var game = new PlayedGame(Folder);
        game.GoHome();
        game.Driver.Tap("ストーリー");
        Touch(game, "Islanders", "「ミッション」の報酬で会えます");
    }

    /// <summary>
    /// The picture is named after the last part of the path: "WindowBase/Lantern1" gives
    /// grey-Lantern1, and "Skin", without a slash, gives grey-Skin.
    /// </summary>
    static void Touch(PlayedGame game, string button, string reason)
    {
        game.Driver.Tap(button);
        game.Driver.WaitFor(reason);
        game.Show($"grey-{button.Split('/')[^1]}");
        game.Driver.WaitUntil(() => game.Driver.Find(reason) == null, "the reason has disappeared");
    }
}
