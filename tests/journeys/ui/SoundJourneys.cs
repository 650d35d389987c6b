/*
 * Plays one long session through the menu, the shop, a draw and a battle, and checks the numbers
 * of the sounds that an Ear has caught. The local Hears empties the list, acts, and requires the
 * given numbers. The steps depend on their order, since each one starts from the page that the
 * step before has left open.
 */
using kvo.client.flow;
using kvo.client.gacha;
using kvo.client.player;
using kvo.client.shop;
using kvo.client.units;
using kvo.engine.input;

namespace kvo.journeys.ui;

/// <summary>Whatever the player does or experiences has a sound.</summary>
public sealed class SoundJourneys : Journey
{
    const int Tap = 200001, Back = 200002, Open = 200003, Close = 200004, Decide = 200006, Tab = 200007;
    const int LampTurns = 50101, Reward = 40202, SetOut = 40102, Lands = 102001;
    static readonly int[] Friends = [50102, 50103, 50104, 50105];
    /// <summary>
    /// The ten numbers from 101001 to 101010.
    /// </summary>
    static readonly int[] Weapons = [.. Enumerable.Range(101001, 10)];

    [Fact]
    public void Pages_draws_and_battles_have_their_sounds()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        var ear = Ear.Open();
        var driver = game.Driver;

        Hears([Tap, Open], () =>
        {
            driver.Tap("Left/Tiles/Menu");
            driver.Tap("オプション");
            driver.WaitFor<OtherOptionPage>();
        });
        Hears([Back, Close], () => driver.Tap("WindowBase/Close"));
        Hears([Back], () => driver.Press(Key.Escape));
        driver.Tap("ショップ");
        driver.Tap("おすすめ");
        driver.WaitFor<WindowPurchaseBase>();
        driver.Wait(1f);
        Hears([Back], () => driver.Press(Key.Escape));
        Hears([Tab], () => driver.Tap("ガチャ"));

        driver.Tap("灯りの夜市");
        driver.Tap("NormalButton");
        Hears([LampTurns], () =>
        {
            driver.Tap("引く");
            driver.WaitFor<GachaStagePlayer>();
        });
        driver.Tap("スキップ");
        driver.WaitFor<WindowPageUnitAcquisition>();
        driver.Wait(1f);
        // Exactly one of the four must have been heard since the list was last emptied, which was
        // just before the draw.
        Assert.Single(Friends, ear.Hears);
        driver.Tap("Buttons/Skip");
        Hears([Reward], () => driver.WaitFor<cGachaResult>());
        driver.Tap("Lanterns/Lantern");
        driver.Tap("くわしく見る");
        driver.WaitFor<HomeWindowPageUnitDetailRework>();
        driver.Wait(1f);
        // Reward has been heard when the result first appeared. Without emptying the list, the
        // check for its absence would fail because of that.
        ear.Heard.Clear();
        driver.Press(Key.Escape);
        driver.WaitForTouch("OK");
        driver.Wait(1f);
        Assert.False(ear.Hears(Reward), "The result is heard only once, however often the player comes back to it.");
        Hears([Decide], () => driver.Press(Key.Escape));

        PlayedGame.TakeTheStrongest();
        Hears([SetOut, Lands], () =>
        {
            game.Fight(10103);
            // Which weapon is heard first is left open, so the fight goes on until any of them has
            // sounded.
            game.FightOn(() => Weapons.Any(ear.Hears));
        });
        Assert.Contains(Weapons, ear.Hears);

        // Sounds beyond the listed ones do no harm. The half second leaves time for those that
        // start a little after the action.
        void Hears(int[] numbers, Action act)
        {
            ear.Heard.Clear();
            act();
            driver.Wait(0.5f);
            Assert.All(numbers, number => Assert.True(ear.Hears(number), $"{number} is heard"));
        }
    }
}
