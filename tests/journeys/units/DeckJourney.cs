using kvo.client.player;
using kvo.client.units;

namespace kvo.journeys.units;

public sealed class DeckJourney : Journey
{
    [Fact]
    public void Whoever_is_put_into_a_deck_still_stands_there_after_a_restart()
    {
        int[] chosen;
        using (var first = new PlayedGame(Folder))
        {
            first.GoHome();
            first.GiveAll();
            int[] before = Units();
            int place = before.Length;
            first.Driver.Tap("編成");
            first.Driver.WaitFor<cUnitStatePageDeckList>();
            first.Show("deck");
            first.Driver.Tap($"Unit{place + 1}/Empty");
            first.Driver.WaitFor<cDeckViewPageIndividual>();
            first.Show("unit-choice");
            first.Driver.Tap("決定");
            first.Driver.WaitUntil(() => Units().Length == place + 1, "the unit has come into the deck");
            chosen = Units();
            Assert.Equal(before, chosen[..place]);
            first.Show("deck-filled");
        }

        using var second = new PlayedGame(Folder);
        second.GoHome();
        Assert.Equal(chosen, Units());
    }

    static int[] Units() =>
        [.. UserData.Instance.GetFormationData().GetOrganizedUnitIds(1).Where(static id => id != 0)];
}
