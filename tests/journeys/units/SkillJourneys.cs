using kvo.client.player;
using kvo.client.units;
using kvo.engine.text;

namespace kvo.journeys.units;

public sealed class SkillJourneys
{
    const int Goro = 16;

    [Fact]
    public void A_skill_rises_and_a_key_opens_another_one()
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
        game.Driver.Tap("レベルを上げる");
        game.Driver.WaitUntil(static () => Unit(Goro).Skills[0].Level == 2, "the skill has risen");
        game.Driver.WaitUntil(() => game.Driver.Find("Next/Moving/Level") is { } next
            && next.Get<TextLabel>()!.Text == "3", "the next level is shown");
        game.Driver.Tap("Close");

        game.Give($"item.exskill_key.{Goro}-2");
        game.Driver.Tap("Skill/Tile");
        game.Driver.WaitFor<ExSkillDialog>();
        game.Driver.Tap("Skill2");
        game.Show("skill-up");
        game.Driver.Tap("このスキルにする");
        game.Driver.WaitUntil(static () => Unit(Goro).ActiveSkillIndex == 1, "the other skill is taken along");
        game.Driver.WaitFor("もうひと仕事");
    }

    static void OpenUnit(PlayedGame game, int card)
    {
        HomeWindowPageUnitDetailRework.Open(UserData.Instance.GetUnitIdToInvId(card), getShiftFunction: null);
        game.Driver.WaitFor<HomeWindowPageUnitDetailRework>();
    }

    static UnitBasisData Unit(int card) => UserData.Instance.GetPossUnitFromCardId(card)!;
}
