/*
 * Plays the tutorial through requests and checks the progress number and the owned cards after its
 * steps. Win and FillDeck perform the two recurring actions, and Expect compares the state. The
 * order of calls matters, since each step starts from the progress that the one before has left.
 */
using kvo.api;

namespace kvo.server.tests.rules;

public sealed class TutorialRuleTests : IDisposable
{
    readonly TestGame m_game = TestGame.Real(hasTutorial: true);

    [Fact]
    public void The_steps_of_the_tutorial_follow_each_other()
    {
        Expect(0, [1, 2]);
        Win(10000);
        Assert.Equal(100, Progress);
        Win(10001);
        Expect(200, [1, 2, 6]);
        // Changing the deck is a step of its own here and moves the progress from 200 to 250.
        FillDeck();
        Assert.Equal(250, Progress);
        Win(10002);
        FillDeck();
        Expect(350, [1, 2, 6, 57]);

        var draw = new KvoDrawGachaRequest("gacha.tutorial", 1);
        // The tutorial's draw is open only at its own step: it is refused at 350, works at 500,
        // and is refused again once it has moved the progress to 600.
        Assert.Equal("NOT_QUALIFIED", m_game.Refusal(draw));
        Win(10003);
        Assert.Equal(500, Progress);
        Assert.Equal("unit.16", m_game.Ask<DrawGachaResponse200Data>(draw).main_prizes![0].prize!.rid);
        Assert.Equal("NOT_QUALIFIED", m_game.Refusal(draw));
        Assert.Equal(600, Progress);

        FillDeck();
        Assert.Equal(700, Progress);
        Win(10000); // an old one again
        Assert.Equal(700, Progress);
        Win(10004);
        Assert.Equal(900, Progress);
        m_game.Ask<GetLoginBonusResponse200Data>(new KvoGetLoginBonusRequest(0));
        Assert.Equal(9999, Progress);
        Assert.DoesNotContain("gacha.tutorial",
            m_game.Ask<GetGachaListResponse200Data>(new KvoGetGachaListRequest(0)).gacha_ids!);
    }

    [Fact]
    public void Skipping_the_tutorial_gives_all_its_units()
    {
        m_game.Do(new KvoSkipTutorialRequest(0));
        Expect(9999, [1, 2, 6, 57, 16]);
        Assert.Equal(5, m_game.Player.Decks.Find(1)!.slots!.Length);

        int stones = m_game.Count("wallet.point.free_coin");
        // A second skip is accepted but must not pay the free coins again.
        m_game.Do(new KvoSkipTutorialRequest(0));
        Assert.Equal(stones, m_game.Count("wallet.point.free_coin"));
    }

    public void Dispose() => m_game.Dispose();

    int Progress => m_game.Player.Profile.Value.tutorial;
    /// <summary>
    /// Keeps the order in which the player's units are stored, so Expect also checks the order of
    /// arrival.
    /// </summary>
    int[] Cards => [.. m_game.Player.Units.Select(unit => unit.card_id)];

    void Expect(int progress, int[] cards)
    {
        Assert.Equal(progress, Progress);
        Assert.Equal(cards, Cards);
    }

    void Win(int quest)
    {
        // The end of a quest must name the transaction that its start returned.
        string txid = m_game.Ask<StartQuestResponse200Data>(
            new KvoStartQuestRequest(quest, new(new("unit_deck", 1), null, []))).txid!;
        m_game.Ask<EndQuestResponse200Data>(new KvoEndQuestRequest(txid, "COMPLETE", new(3, 0, [])));
    }

    /// <summary>
    /// Puts every owned unit into deck 1, written as place:instance, with places counted from 0.
    /// </summary>
    void FillDeck() => m_game.Ask<UpdateCompositionResponse200Data>(new KvoUpdateCompositionRequest(
        new Composition("unit_deck", 1, "",
            [.. m_game.Player.Units.Select((unit, place) => $"{place}:{unit.instance_id}")])));
}
