/*
 * Plays through the raising of a unit's skills and the wearing of abilities, in a game that the
 * driver operates by taps on texts and object paths. Every test starts a PlayedGame of its own,
 * goes home and gives the player what the journey needs before a unit is opened. Wear builds on
 * OpenUnit, and the results are read from UserData through Unit, while waits cover the time until
 * a tap takes effect.
 */
using System.Numerics;
using kvo.client.flow;
using kvo.client.player;
using kvo.client.ui;
using kvo.client.units;
using kvo.engine.driver;
using kvo.engine.input;
using kvo.engine.loop;
using kvo.engine.text;
using kvo.engine.ui;

namespace kvo.journeys.units;

public sealed class SkillJourneys
{
    const int Goro = 16;

    [Fact]
    public void A_skill_can_be_raised_and_a_key_unlocks_another_one()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        OpenUnit(game, Goro);
        game.Driver.Tap("Skill/Tile");
        game.Driver.WaitFor<ExSkillDialog>();
        game.Driver.Tap("Skill2/Closed");
        game.Driver.WaitFor("スキルの鍵で開きます");
        game.Show("skill-locked");
        long gold = PlayerValues.Gold;
        // The data and the label are awaited separately, because the screen may follow later.
        // After the rise to level 2 the label has to say 3, after level 3 it has to say 4.
        for (int level = 2; level <= 3; level++)
        {
            game.Driver.Tap("レベルを上げる");
            game.Driver.WaitUntil(() => Unit(Goro).Skills[0].Level == level, "the skill has risen");
            game.Driver.WaitUntil(() => game.Driver.Find("Next/Moving/Level") is { } next
                && next.Get<TextLabel>()!.Text == $"{level + 1}", "the next level is shown");
        }
        Assert.True(PlayerValues.Gold < gold);
        game.Driver.Tap("レベルを上げる");
        game.Driver.WaitUntil(static () => Unit(Goro).Skills[0].Level == 4, "the skill has risen again");
        // The two taps go to a place near the corner instead of a button. They must make the
        // button touchable again within one second.
        float start = Clock.UnscaledNow;
        for (int touch = 0; touch < 2; touch++) game.Driver.Tap(Vector2.One);
        game.Driver.WaitForTouch("レベルを上げる");
        Assert.InRange(Clock.UnscaledNow - start, 0f, 1f);
        game.Driver.Wait(1.5f);
        game.Show("skill-three-costs");
        game.Driver.Tap("Close");

        // The key belongs to one skill of one unit, so the name holds both, here 16-2. Without it,
        // Skill2 stays closed as above.
        game.Give($"item.exskill_key.{Goro}-2");
        game.Driver.Tap("Skill/Tile");
        game.Driver.WaitFor<ExSkillDialog>();
        game.Driver.Tap("Skill2");
        game.Show("skill-up");
        game.Driver.Tap("このスキルにする");
        // The index counts from zero, so the second skill is 1.
        game.Driver.WaitUntil(static () => Unit(Goro).ActiveSkillIndex == 1, "the other skill is taken along");
        game.Driver.WaitFor("もうひと仕事");
    }

    [Fact]
    public void An_ability_can_be_moved_to_another_unit()
    {
        const string Drop = "命のしずく 小";
        using var game = new PlayedGame();
        game.GoHome();
        game.Give($"unit.{Goro}");
        game.Give("skill.attachable.1011");
        // First throws if the player owns no unit but Goro.
        int other = UserData.Instance.GetAllCharaIds().First(static card => card != Goro);

        Wear(game, other);
        Assert.Contains(1011, Unit(other).AttachAbilityIds);
        game.Driver.Press(Key.Escape);
        game.Driver.Wait(1f);
        // The ability is worn by the other unit now, so the last tap in Wear leads to a choice of
        // units instead of attaching it.
        Wear(game, Goro);
        var menu = game.Driver.WaitFor<cMenuUnitSelect>();
        game.Show("ability-holders");
        game.Driver.Tap(Driver.PlaceOf(menu.Object.GetAllBelow<cIconBase>().First().Object));
        game.Driver.WaitUntil(static () => Unit(Goro).AttachAbilityIds.Contains(1011), "it has moved");
        Assert.DoesNotContain(1011, Unit(other).AttachAbilityIds);
        game.Show("unit-with-ability");

        game.Driver.Tap(Drop);
        game.Driver.Tap("外す");
        game.Driver.WaitUntil(static () => !Unit(Goro).AttachAbilityIds.Contains(1011), "it lies in the chest again");
    }

    [Fact]
    public void An_ability_for_another_class_stays_in_its_drawer()
    {
        const int HairpinOfDancers = 1095;
        using var game = new PlayedGame();
        game.GoHome();
        game.Give($"unit.{Goro}");
        game.Give($"skill.attachable.{HairpinOfDancers}");
        // Wear doesn't check that the ability was attached, so it also serves for one that is
        // refused.
        Wear(game, Goro);
        game.Driver.WaitFor("このユニットには、つけられません");
        game.Show("ability-for-others");
        Assert.DoesNotContain(HairpinOfDancers, Unit(Goro).AttachAbilityIds);
    }

    [Fact]
    public void Abilities_that_were_sorted_show_the_first_ones()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        OpenUnit(game, Goro);
        game.TapThrough("空きスロット");
        var list = game.Driver.WaitFor<AttachAbilityDialog>().Object.GetBelow<ScrollView>()!;
        // The list is moved away from its beginning, which is 1, or the last check would prove
        // nothing.
        list.VerticalPosition = 0f;
        game.TapThrough("しぼる", "つけられるものを先に", "WindowBase/Decide");
        Assert.Equal(1f, list.VerticalPosition);
    }

    static void Wear(PlayedGame game, int card)
    {
        OpenUnit(game, card);
        game.Driver.Tap("空きスロット");
        game.Driver.WaitFor<AttachAbilityDialog>();
        game.Show("ability");
        game.Driver.Tap("つける");
        game.Driver.Wait(1f);
    }

    /// <summary>
    /// The page is opened by inventory id, so the card has to be owned.
    /// </summary>
    static void OpenUnit(PlayedGame game, int card)
    {
        HomeWindowPageUnitDetailRework.Open(UserData.Instance.GetUnitIdToInvId(card), getShiftFunction: null);
        game.Driver.WaitFor<HomeWindowPageUnitDetailRework>();
    }

    /// <summary>
    /// UserData is asked on each call, so a wait that calls this sees changes.
    /// </summary>
    static UnitBasisData Unit(int card) => UserData.Instance.GetPossUnitFromCardId(card)!;
}
