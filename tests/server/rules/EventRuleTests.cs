/*
 * Wins three quests of an event's chapter with three stars each, and checks that growth steps 1 to
 * 3 are reported at the first confirmation after it and not at the next, with the points and flags
 * of the unit.
 */
using kvo.api;
using kvo.server.players;

namespace kvo.server.tests.rules;

public sealed class EventRuleTests : IDisposable
{
    const int Summer = 401, Taki = 23;

    readonly TestGame m_game = TestGame.Real();

    [Fact]
    public void Stars_let_the_unit_of_an_event_grow_and_each_step_is_reported_once()
    {
        Assert.Empty(Confirm().achieved_list!);

        var quests = m_game.World.Data.Quests.table.Where(
            quest => quest.chapter == m_game.World.Data.Events.GetData(Summer)!.chapter).Take(3).ToList();
        // Arrange changes the player without a request, so the steps are first reported by
        // Confirm.
        m_game.Arrange(call => quests.ForEach(quest => call.Quests.Win(quest, stars: 3, [])));
        Assert.Equal([1, 2, 3], Confirm().achieved_list!);
        var taki = m_game.Player.Units.Single(unit => unit.card_id == Taki);
        Assert.Equal((2, SkillKey.FlagOf(2)), (taki.upa!.all_pt, taki.flags));
        Assert.Empty(Confirm().achieved_list!);
    }

    public void Dispose() => m_game.Dispose();

    ConfirmGrowCharaResponse200Data Confirm() =>
        m_game.Ask<ConfirmGrowCharaResponse200Data>(new KvoConfirmGrowCharaRequest(Summer));
}
