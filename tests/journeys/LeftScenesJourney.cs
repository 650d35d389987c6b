/*
 * Plays a battle and a story, returns home after each and checks that the garbage collector can
 * free both scenes. Fight and Read hand out only weak references, so the test itself keeps no
 * scene alive.
 */
using System.Runtime.CompilerServices;
using kvo.client.quest;

namespace kvo.journeys;

public sealed class LeftScenesJourney
{
    /// <summary>
    /// With a scene, its pictures and music would stay in memory until the game ends.
    /// </summary>
    [Fact]
    public void Battles_and_stories_leave_nothing_behind_when_the_player_returns_home()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        game.Driver.Patience = 120f;
        WeakReference[] left = [Fight(game), Read(game)];
        game.Driver.Wait(5f);
        GC.Collect();

        Assert.DoesNotContain(left, static scene => scene.IsAlive);
    }

    /// <summary>
    /// If this were inlined, the scene could linger in the caller's stack frame and count as still
    /// in use.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    static WeakReference Fight(PlayedGame game)
    {
        var scene = game.Fight(10101);
        game.FightOn();
        game.ReturnHome();
        return new WeakReference(scene);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    static WeakReference Read(PlayedGame game)
    {
        AdvScene.CallAdvScene(["main-1-1"]);
        var scene = game.Driver.WaitFor<AdvScene>();
        game.Driver.Wait(3f);
        game.ReturnHome();
        return new WeakReference(scene);
    }
}
