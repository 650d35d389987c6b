using kvo.client.battle;
using kvo.client.flow;
using kvo.client.gacha;
using kvo.client.player;
using kvo.client.ui;
using kvo.engine.scene;
using kvo.engine.sound;

namespace kvo.journeys.ui;

/// <summary>What the player does, and what befalls him, is heard.</summary>
public sealed class SoundJourneys : Journey
{
    /// <summary>Notes which effects sound, by their numbers.</summary>
    sealed class Ear : Component
    {
        public HashSet<int> Heard { get; } = [];

        protected override void OnLateFrame()
        {
            foreach (var source in SoundManager.Instance.Object.GetAllBelow<AudioSource>())
                if (source is { IsPlaying: true, Clip: { } clip } && clip.Name.StartsWith("se_"))
                    Heard.Add(int.Parse(Path.GetFileNameWithoutExtension(clip.Name)["se_".Length..]));
        }
    }

    const int Tap = 200001, Back = 200002, Open = 200003, Close = 200004, Tab = 200007;
    const int LampTurns = 50101, SetOut = 40102, Lands = 102001;
    static readonly int[] Friends = [50102, 50103, 50104, 50105];
    static readonly int[] Weapons = [.. Enumerable.Range(101001, 10)];

    [Fact]
    public void Pages_draws_and_battles_are_heard()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        var ear = SoundManager.Instance.Object.Add<Ear>();
        var driver = game.Driver;

        Hears([Tap, Open], () =>
        {
            driver.Tap("Left/Tiles/Menu");
            driver.Tap("オプション");
            driver.WaitFor<OtherOptionPage>();
        });
        Hears([Back, Close], () => driver.Tap("WindowBase/Close"));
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
        Assert.Single(Friends, ear.Heard.Contains);
        driver.Tap("すべてスキップ");
        driver.WaitFor<cGachaResult>();
        driver.Tap("OK");

        PlayedGame.TakeTheStrongest();
        Hears([SetOut, Lands], () =>
        {
            game.Fight(10103);
            game.FightOn(() => Weapons.Any(ear.Heard.Contains));
        });
        Assert.Contains(Weapons, ear.Heard.Contains);

        void Hears(int[] numbers, Action act)
        {
            ear.Heard.Clear();
            act();
            driver.Wait(0.5f);
            Assert.Empty(numbers.Except(ear.Heard));
        }
    }
}
