/*
 * Measures the unit list in a running game whose player owns 2000 units. Run prepares the account
 * and then yields three results: opening the list, a frame while it scrolls, and the memory that
 * scrolling allocates beyond an idle frame. The scrolling needs the list that the first result
 * left open, so their order matters.
 */
using kvo.app.workshop;
using kvo.client.player;
using kvo.client.ui;
using kvo.client.units;
using ServerData;

namespace kvo.bench.units;

/// <summary>
/// The list of a player with far more units than usual: the time to open it and to scroll through it.
/// </summary>
sealed class UnitListSpeed : Measurement
{
    const int Units = 2000;

    public override IEnumerable<Result> Run()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        int[] cards = [.. UserData.Instance.GetAllCharaIds()];
        // The card ids repeat after the last one, so there must be at least one; the invId differs
        // for each unit.
        UserData.Instance.SetUnitData([.. Enumerable.Range(0, Units).Select(i =>
            new PlayerUnit { invId = 5_000_000 + i, cardId = cards[i % cards.Length], totalExp = 37 * i })]);

        yield return new Result($"open {Units:N0} units", Fastest(() => Open(game)) * 1000, "ms", Most: 33);

        var content = SceneObject.FindAnywhere<cPoolingScroll>()!.GetContent()!.Place;
        void Step()
        {
            // A step moves 40 and wraps at 10,000, so the list starts over after 250 steps and
            // scrolling can go on for any number of frames.
            content.AnchoredPosition =
                new Vector2(content.AnchoredPosition.X, (content.AnchoredPosition.Y + 40f) % 10_000f);
            game.Game.Host.Frame();
        }

        for (int i = 0; i < 3000; i++) Step();
        // Seconds for 100 steps, times 1000 for milliseconds and divided by 100 for one step:
        // hence the factor 10.
        yield return new Result("a frame while they scroll", Fastest(() =>
        {
            for (int i = 0; i < 100; i++) Step();
        }) * 10, "ms", Most: 0.09);
        yield return new Result("allocated beyond a frame at rest",
            Allocated(Step, rounds: 1000) - Allocated(() => game.Game.Host.Frame(), rounds: 1000), "bytes", Most: 2);
    }

    static void Open(PlayedGame game)
    {
        SceneChanger.Instance.GetNowScene().ChangeState(
            new UnitStateController.StateCmd(UnitStateController.MainState.None, data: null, openDetail: false));
        for (int i = 0; i < 20; i++) game.Game.Host.Frame();
    }
}
