/*
 * Draws units in the ways the game offers: single, ten at once, in steps, free once a day, once a
 * month and by ticket, and also with a lost reply or with a banner that opens or ends meanwhile.
 * Most journeys start with AtTheDraws, note the stones, draw with Draw and compare the price.
 * SkipToResult leads from the animation over the new units to the result. Follow goes to a banner
 * by its id, and OpenBeforeItsEnd moves the clock into a banner's term. Some checks run in every
 * frame or poll, because what they look for would flash up only briefly.
 */
using System.Numerics;
using kvo.client;
using kvo.client.flow;
using kvo.client.gacha;
using kvo.client.player;
using kvo.client.ui;
using kvo.client.units;
using kvo.database;
using kvo.engine.driver;
using kvo.engine.input;
using kvo.engine.scene;
using kvo.engine.text;
using kvo.engine.ui;
using kvo.server.hosting;

namespace kvo.journeys.gacha;

public sealed class GachaJourneys : Journey
{
    [Fact]
    public void A_draw_costs_its_price_and_presents_the_new_unit()
    {
        using var game = AtTheDraws();
        game.Driver.Tap("灯りの夜市");
        game.Driver.WaitFor("シオン");
        game.Show("gacha");
        long stones = PlayerValues.Stone;
        game.Driver.Tap("NormalButton");
        // The question names price and number of draws, and leaving it must cost nothing.
        game.Driver.WaitFor("ソラ石×50を使って、\n1回引きますか？");
        game.Driver.WaitFor("無料のソラ石");
        game.Show("gacha-question");
        game.Driver.Tap("やめる");
        Assert.Equal(stones, PlayerValues.Stone);

        // The second half of a double click reaches the question's button, which lies at the same place. So do the
        // later clicks of a hasty player.
        foreach (var (clicks, pause) in ((int, int)[])[(2, 0), (2, 5), (4, 0)])
        {
            // The place is taken once and kept, so later clicks hit whatever lies there by then,
            // such as the question.
            var button = game.Driver.WaitForTouch("NormalButton");
            for (int i = 0; i < clicks; i++)
            {
                game.Driver.Tap(button);
                // A pause of 0 puts the clicks directly after each other, one of 5 lets five
                // frames pass between them.
                game.Driver.Frames(pause);
            }
            game.Driver.Wait(1f);
            // The question must still be open with nothing paid, however many clicks came.
            Assert.Equal(stones, PlayerValues.Stone);
            game.Driver.Tap("やめる");
        }

        Draw(game, "NormalButton");
        Assert.Equal(stones - 50, PlayerValues.Stone);
        game.Show("gacha-one");
        game.Driver.Tap("OK");
        game.Driver.WaitUntil(static () => SceneObject.FindAnywhere<cGachaResult>() == null, "the result has gone");
        game.Driver.WaitFor("シオン");
    }

    [Fact]
    public void Ten_draws_at_once_are_animated_and_can_be_skipped()
    {
        using var game = AtTheDraws();
        // The journey draws ten times twice at 500 each, and this pays for both.
        game.Give("wallet.point.free_coin", 1000);
        long stones = PlayerValues.Stone;
        game.Driver.Tap("灯りの夜市");
        game.Driver.WaitFor("シオン");
        game.Driver.Tap("TenButton");
        game.Driver.Tap("引く");
        game.Driver.WaitFor<GachaStagePlayer>();
        // Pictures are taken every 0.6 seconds while the animation runs. The words only name them.
        foreach (string moment in (string[])["begins", "shines", "turns", "ends"])
        {
            game.Driver.Wait(0.6f);
            game.Show($"gacha-stage-{moment}");
        }
        game.Driver.Tap("スキップ");
        game.Driver.WaitFor<WindowPageUnitAcquisition>();
        Assert.Null(SceneObject.FindAnywhere<GachaStagePlayer>());
        game.Driver.Tap("すべてスキップ");
        // Kept to tell the old result from the one of the next draw, as both have the same type.
        var result = game.Driver.WaitFor<cGachaResult>();
        game.Driver.Wait(2f);
        game.Show("gacha-ten");
        Assert.Equal(stones - 500, PlayerValues.Stone);

        game.Driver.Tap("もう一度引く");
        game.Driver.WaitFor("ソラ石×500を使って、\n10回引きますか？");
        game.Driver.Tap("引く");
        game.Driver.WaitUntil(() =>
        {
            // Checked at each poll until the animation starts, since a header that is seen for a
            // moment would be gone afterwards.
            Assert.Null(game.Driver.Find("Stamina/Plus"));
            return SceneObject.FindAnywhere<GachaStagePlayer>() != null;
        }, "the next draw begins, and the header hasn't flashed up before it");
        SkipToResult(game);
        // The old result must be destroyed, and not merely be hidden behind the new one.
        game.Driver.WaitUntil(() => !Life.IsAlive(result), "only the new result is there");
        Assert.Equal(stones - 1000, PlayerValues.Stone);
    }

    [Fact]
    public void A_unit_drawn_again_shows_its_awakening_and_its_extra_items()
    {
        using var game = AtTheDraws();
        game.Arrange(static call =>
        {
            // The player gets every card that is still missing, so whatever is drawn is a unit
            // drawn again.
            foreach (int card in call.Data.UnitCards.Keys)
                if (call.Units.OfCard(card) == null) call.Units.Add(card);
        });
        game.Driver.Tap("灯りの夜市");
        game.Driver.WaitFor("シオン");
        Draw(game, "TenButton");
        game.Driver.WaitFor("TopItem");
        game.Driver.Wait(1f);
        game.Show("gacha-again");
        var marks = game.Driver.FindAll("PointUp").ToList();
        Assert.NotEmpty(marks);
        // Mark and item of a unit must lie more than 60 apart, or one would cover the other. The
        // item is found through the mark's own parent, so units aren't mixed up.
        Assert.All(marks, static mark => Assert.True(Vector2.Distance(
            Driver.PlaceOf(mark), Driver.PlaceOf(mark.Parent!.Find("TopItem")!)) > 60f));
    }

    [Fact]
    public void Draws_in_steps_have_several_prices_and_the_daily_draw_is_free_once()
    {
        using var game = AtTheDraws();
        long stones = PlayerValues.Stone;
        game.Driver.Tap("雪山の社へ");
        game.Driver.WaitFor("4回でひとめぐり");
        Assert.Null(game.Driver.Find("Step1/Done"));
        Draw(game, "StepButton");
        game.Driver.Tap("OK");
        game.Driver.WaitFor("Step1/Done");
        game.Show("gacha-step");
        // The first step costs 250 and the second one 400, which makes 650 after both.
        Assert.Equal(stones - 250, PlayerValues.Stone);
        Draw(game, "StepButton");
        // The second step also brings two tickets, shown with the number before and after.
        game.Driver.WaitFor("おまけ：ガチャチケット　0 → 2");
        game.Driver.Tap("OK");
        game.Driver.WaitFor("Step2/Done");
        Assert.Equal(stones - 650, PlayerValues.Stone);

        // The banner wanted next lies outside the visible part of the list, so the list is dragged
        // first.
        game.Driver.Drag("ヒナの\nおこづかい", new Vector2(0f, 300f));
        game.Driver.Wait(0.5f);
        game.Driver.Tap("いつもの社");
        game.Driver.WaitFor("FreeButton");
        game.Driver.Wait(1f);
        game.Show("gacha-free-waits");
        Draw(game, "FreeButton");
        game.Driver.Tap("OK");
        game.Driver.WaitUntil(static () => SceneObject.FindAnywhere<cGachaResult>() == null, "the result has gone");
        game.Driver.WaitFor("FreeButton");
        game.Driver.Wait(1f);
        game.Show("gacha-free");
        // Still 650, so the daily draw was free.
        Assert.Equal(stones - 650, PlayerValues.Stone);
        // The button stays on the page, but it can't be pressed a second time on the same day.
        Assert.Contains(SceneObject.FindAllAnywhere<cGachaButton>(),
            static button => button is { GachaID: "gacha.normal_free", Button.Interactable: false });

        // The day changes while the page is open. The attempt to draw then leads to the first
        // pages of the new day, and the journey has to go back to the draws.
        game.Game.Host.Skip(TimeSpan.FromDays(1));
        game.Driver.Wait(1.5f);
        game.TapThrough("FreeButton", "引く", "OK");
        game.CloseFirstPages();
        SceneChanger.Instance.GetNowScene().ChangeState(new GachaStateController.StateCmd("normal"));
        Draw(game, "FreeButton");
        // This time the day changes while a result is shown. Drawing again must still lead to a
        // question.
        game.Game.Host.Skip(TimeSpan.FromDays(1));
        game.Driver.Wait(1.5f);
        game.Driver.Tap("もう一度引く");
        game.Driver.WaitFor<cGachaDrawConfirm>();
    }

    [Fact]
    public void The_extra_prizes_of_a_draw_are_announced_and_shown()
    {
        using var game = AtTheDraws();
        game.Arrange(static call =>
        {
            // With 100 percent for all prizes, the journey doesn't depend on luck.
            foreach (var prize in call.Data.LuckyPrizes.table) prize.percent = 100;
        });
        game.Give("wallet.point.gacha_pt", 99_999);
        game.Driver.Tap("常夏の\n空島まつり");
        game.Driver.WaitFor("タキ");
        // The player has no room for more, so no more is offered, and nothing changes.
        game.Driver.Tap("NormalButton");
        game.Driver.WaitFor("めぐりあわせの札");
        var extras = game.Driver.WaitFor("Rows/Extras");
        // The separators are removed, so only the digits are compared.
        Assert.Equal("99999", extras.Find<TextLabel>("Extra/Before")!.Text.Replace(",", ""));
        Assert.False(extras.Find("Extra/After")!.IsActive);
        game.Driver.Tap("やめる");
        Draw(game, "NormalButton");
        game.Show("gacha-lucky");
        game.Driver.WaitFor<WindowPageRewardItemViewBase>();
        game.Driver.Wait(1f);
        game.Show("gacha-lucky-told");
        game.Driver.Tap("OK");
        game.Driver.WaitUntil(
            static () => SceneObject.FindAnywhere<WindowPageRewardItemViewBase>() == null, "it is told");
        // The prize must have arrived in the wallet, not just been announced.
        Assert.True(cWalletManager.Instance.GetValue("event", "summer_pt") >= 50);
        game.Driver.Tap("OK");
        game.Driver.WaitUntil(static () => SceneObject.FindAnywhere<cGachaResult>() == null, "the result has gone");
    }

    [Fact]
    public void A_used_up_monthly_draw_can_still_be_looked_at()
    {
        using var game = AtTheDraws();
        // Exactly the price of the ten draws, so 0 is left at the end.
        game.Give("wallet.point.paid_coin", 300);
        game.Give("wallet.material.book_l", 41);
        game.Driver.Tap("ヒナの\nおこづかい");
        game.Driver.WaitFor("41");
        // The books can't be spent in the shop of the draws.
        Assert.Single(game.Driver.FindAll("交換"));
        Draw(game, "TenButton");
        game.Driver.WaitFor("おまけ：ひみつの書　41 → 43");
        game.Driver.Tap("OK");
        game.Driver.WaitUntil(static () => SceneObject.FindAnywhere<cGachaResult>() == null, "the result has gone");

        // Another banner and back again, so the page of the used up draw is built anew from what
        // the client knows.
        game.Driver.Tap("雪山の社へ");
        game.Driver.WaitFor("4回でひとめぐり");
        game.Driver.Tap("ヒナの\nおこづかい");
        game.Driver.WaitFor("TenButton");
        game.Driver.Wait(1f);
        game.Show("gacha-month");
        // The number of books shown is the one after the bonus of two.
        game.Driver.WaitFor("43");
        Assert.Contains(SceneObject.FindAllAnywhere<cGachaButton>(),
            static button => button is { GachaID: "gacha.pocket_10", Button.Interactable: false });
        Assert.Equal(0, cWalletManager.Instance.GetValue("point", "paid_coin"));
    }

    [Fact]
    public void The_screen_stays_dim_between_the_question_before_a_draw_and_its_animation()
    {
        using var game = AtTheDraws();
        game.Driver.Tap("灯りの夜市");
        game.Driver.WaitFor("シオン");
        // The same check for the first draw and for one that starts from a result. The order
        // matters, as the second button is only there after the first draw.
        foreach (string button in (string[])["NormalButton", "もう一度引く"])
        {
            game.Driver.Tap(button);
            game.Driver.WaitForTouch("引く");
            // The handler is called directly, so the check follows without the time that a tap may
            // take.
            game.Driver.WaitFor<cGachaDrawConfirm>().OnDecideButton();
            game.Driver.WaitFor("LeftScenery/Shade");
            Assert.Null(game.Driver.Find("Stamina/Plus"));
            SkipToResult(game);
        }
    }

    [Fact]
    public void After_a_look_at_a_new_unit_the_result_of_a_draw_comes_back_without_banners_and_darkness()
    {
        using var game = AtTheDraws();
        game.Driver.Tap("灯りの夜市");
        game.Driver.WaitFor("シオン");
        Draw(game, "NormalButton");
        game.TapThrough("Lanterns/Lantern", "くわしく見る");
        game.Driver.WaitFor<HomeWindowPageUnitDetailRework>();
        game.Driver.Wait(1f);
        game.Driver.Press(Key.Escape);
        // The way back is watched for thirty frames, one by one, because banners or darkness might
        // be there in just one of them.
        for (int frame = 0; frame < 30; frame++)
        {
            Assert.Null(game.Driver.Find("Panel_Bg"));
            Assert.Null(game.Driver.Find("Banners"));
            game.Driver.Frames(1);
        }
        game.Driver.WaitForTouch("もう一度引く");
    }

    [Fact]
    public void A_draw_with_a_lost_reply_is_paid_once_and_gives_its_unit()
    {
        using var game = AtTheDraws();
        // The cut reply is a failure that the game reports, and here it is wanted.
        game.ExpectsTrouble = true;
        long stones = PlayerValues.Stone;
        // One is added for each unit, so a new one changes the sum even if its MaxAwakingCost is
        // 0. A unit drawn again has to change it through that cost.
        int units = UserData.Instance.GetAllPossUnitData().Sum(static unit => unit.MaxAwakingCost + 1);
        game.Driver.Tap("灯りの夜市");
        game.Driver.WaitFor("シオン");
        // Set after the page has loaded and only for this path, so no other request loses its
        // reply.
        game.Game.Server.Options.Faults.Add(Fault.CutReply with { Path = "gacha/draw" });
        game.Driver.Tap("NormalButton");
        game.Driver.Tap("引く");
        game.Driver.WaitForTouch("もう一度");
        game.Driver.Wait(1f);
        // The question stays until the reply is there, or the screen would brighten before the dark animation.
        Assert.NotNull(SceneObject.FindAnywhere<cGachaDrawConfirm>());
        game.Show("gacha-lost-reply");
        // Asks again for the same draw. The server must recognise it, or the player would pay
        // twice.
        game.Driver.Tap("もう一度");
        game.Driver.Tap("スキップ");
        game.Driver.Tap("Buttons/Skip");
        game.Driver.WaitFor<cGachaResult>();
        // One price of 50, not 100 for two requests.
        Assert.Equal(stones - 50, PlayerValues.Stone);
        Assert.NotEqual(units, UserData.Instance.GetAllPossUnitData().Sum(static unit => unit.MaxAwakingCost + 1));
    }

    [Fact]
    public void A_ticket_among_the_presents_can_be_used_for_a_draw_at_once()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Arrange(static call => call.Delivery.Post("wallet.ticket.gacha_sr", 1));
        game.Driver.Tap("プレゼント");
        game.Driver.Tap("受け取る");
        // The presents don't flash up between the animation and the unit.
        game.Driver.WaitFor<GachaStagePlayer>().Skip();
        game.Driver.Frames(1);
        // In a list from back to front, the later part covers the earlier one. An opaque Fade at
        // 40 hides a label at 12. A label that isn't drawn has the index -1, which also passes.
        var drawn = game.Game.Host.Drawing.ListBackToFront().ToList();
        Assert.True(drawn.FindLastIndex(static part => part.Object.Name == "Fade" && part is ImageView { Color.A: 1f })
            > drawn.FindLastIndex(static part => part is TextLabel { Text: "履歴" }));
        game.Driver.Tap("Buttons/Skip");
        game.Driver.WaitUntil(
            static () => SceneObject.FindAnywhere<WindowPageUnitAcquisition>() == null, "the unit has been presented");
        // Nothing flashes up before the result.
        game.Driver.WaitUntil(() =>
        {
            bool hasResult = SceneObject.FindAnywhere<cGachaResult>() != null;
            // Until the result is there, the screen must be fully dark at each poll. A missing
            // Fade gives null and fails as well.
            Assert.True(hasResult || game.Driver.Find("CanvasManagerContent/Fade")?.Get<ImageView>()?.Color.A == 1f);
            return hasResult;
        }, "the result is there");
        game.Driver.WaitFor("ようこそ！");
        game.Show("gacha-ticket");
        // The only ticket is used up, so there is nothing to draw again with.
        Assert.Null(game.Driver.Find("もう一度引く"));
        Assert.Equal(0, cWalletManager.Instance.GetValue("ticket", "gacha_sr"));
        game.Driver.Tap("OK");
        game.Driver.WaitUntil(static () => SceneObject.FindAnywhere<cGachaResult>() == null, "the result has gone");
        game.Driver.Wait(1f);
        game.Show("gacha-ticket-after");
    }

    /// <summary>The others would jump when one of them came later.</summary>
    [Fact]
    public void The_banners_of_all_draws_appear_at_once()
    {
        using var game = new PlayedGame();
        game.GoHome();
        // The id of a closed banner is enough to open the page of the draws.
        Follow(FindClosed());
        game.Driver.WaitFor<cGachaBanner>();
        // Counted as soon as one banner exists, and again below when the page is ready. Both
        // numbers must be equal.
        int first = SceneObject.FindAllAnywhere<cGachaBanner>().Count;
        game.Driver.WaitFor<cGachaStatePageNormal>();
        Assert.Equal(SceneObject.FindAllAnywhere<cGachaBanner>().Count, first);
    }

    [Fact]
    public void A_banner_that_opens_while_the_game_runs_can_be_drawn_from_until_it_ends()
    {
        using var game = new PlayedGame();
        game.GoHome();
        var later = FindClosed();
        Follow(later);
        var page = game.Driver.WaitFor<cGachaStatePageNormal>();
        // A closed banner can't be shown, so the page falls back to another one and tells the
        // player.
        Assert.NotEqual(later.EnclosureId, page.EnclosureDataGroup.EnclosureId);
        game.Driver.WaitFor("期間が終わりました");
        game.Driver.Tap("OK");

        var end = OpenBeforeItsEnd(game, later);
        Draw(game, "NormalButton");
        game.Driver.Tap("OK");
        game.Driver.WaitUntil(static () => SceneObject.FindAnywhere<cGachaResult>() == null, "the result has gone");
        // One minute after the end, with the page still open. Any tap that needs the banner must
        // now notice it.
        game.Game.Host.Skip(end.AddMinutes(1) - ClientTime.Now);
        game.Driver.Tap("出現率");
        game.Driver.WaitFor("期間が終わりました");
        game.Show("gacha-ended");
        game.Driver.Tap("OK");

        // With this banner the game day has ended, too. The player is told once.
        game.Driver.Tap("出現率");
        game.Driver.WaitFor("新しい一日");
        game.Driver.Wait(1f);
        // Fails if the text is missing and also if it is on the screen twice.
        Assert.Single(game.Driver.Texts(), "新しい一日");
    }

    [Fact]
    public void A_banner_that_ends_before_the_player_draws_again_leads_to_the_others()
    {
        using var game = AtTheDraws();
        // Noted before the draw, as the music must be the same after the interrupted one.
        int music = SoundManager.Instance.GetCurrentBgm();
        var end = OpenBeforeItsEnd(game, FindClosed());
        Draw(game, "NormalButton");
        game.Game.Host.Skip(end.AddMinutes(1) - ClientTime.Now);
        // The question still opens after the end. The refusal comes when the player confirms it.
        game.TapThrough("もう一度引く", "引く");
        game.Driver.WaitFor("期間が終わりました");
        game.TapThrough("OK", "いつもの社");
        game.Driver.WaitFor("FreeButton");
        Assert.Equal(music, SoundManager.Instance.GetCurrentBgm());
        game.Driver.WaitForTouch("クエスト");
    }

    /// <summary>
    /// Asks for all groups, as those out of their term are wanted here. It fails if the data has
    /// none.
    /// </summary>
    static cGachaEnclosureDataGroup FindClosed() =>
        GachaDataBase.Instance.GetEnclosures(isAll: true).First(static group => !group.Enclosure[0].IsInTerm);

    /// <summary>Opens a banner ten minutes before its end, which is returned.</summary>
    static DateTime OpenBeforeItsEnd(PlayedGame game, cGachaEnclosureDataGroup banner)
    {
        var draw = banner.Enclosure[0];
        var end = ClientTime.TermOf(draw.start_at, draw.end_at).End!.Value;
        // The clock moves by the difference to the present: for an end at 20:00 and a start at
        // 8:00, by 11 hours and 50 minutes. The end must lie ahead.
        game.Game.Host.Skip(end.AddMinutes(-10) - ClientTime.Now);
        // So long a jump may begin a new day, whose first pages have to be closed before the
        // banner can be followed.
        game.Driver.Tap("ホーム");
        game.CloseFirstPages();
        Follow(banner);
        // Waits for this very group, since the page may show another one at first.
        game.Driver.WaitUntil(() => SceneObject.FindAnywhere<cGachaStatePageNormal>()?.EnclosureDataGroup == banner,
            "the banner has opened");
        return end;
    }

    static void Follow(cGachaEnclosureDataGroup banner) =>
        SceneChanger.Instance.GetNowScene().ChangeState(new GachaStateController.StateCmd(banner.EnclosureId));

    /// <summary>
    /// The caller owns the game and has to dispose of it, which the journeys do with using.
    /// </summary>
    static PlayedGame AtTheDraws()
    {
        var game = new PlayedGame();
        game.GoHome();
        game.Driver.Tap("ガチャ");
        game.Driver.WaitFor<cGachaStatePageNormal>();
        return game;
    }

    /// <summary>
    /// For draws that ask first. It ends at the result, which the caller closes with OK or uses to
    /// draw again.
    /// </summary>
    static void Draw(PlayedGame game, string button)
    {
        game.Driver.Tap(button);
        game.Driver.Tap("引く");
        SkipToResult(game);
    }

    /// <summary>
    /// The order is fixed: first the animation, then the presented units, then the result. Returns
    /// when the result has greeted the player and had a second to settle, so its buttons can be
    /// tapped.
    /// </summary>
    static void SkipToResult(PlayedGame game)
    {
        game.Driver.Tap("スキップ");
        game.Driver.WaitFor<WindowPageUnitAcquisition>();
        // With a single unit there is nothing left to skip.
        game.Driver.Tap(game.Driver.Find("Buttons/All") != null ? "Buttons/All" : "Buttons/Skip");
        game.Driver.WaitFor<cGachaResult>();
        game.Driver.WaitFor("ようこそ！");
        game.Driver.Wait(1f);
    }
}
