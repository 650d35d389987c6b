using kvo.battle;
using kvo.client;
using kvo.client.player;
using kvo.client.units;

namespace kvo.journeys.units;

public sealed class UnitJourneys
{
    [Fact]
    public void A_unit_is_found_and_fed_with_fireflies()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Driver.Tap("ユニット");
        game.Driver.Tap("くわしく見る");
        var page = game.Driver.WaitFor<HomeWindowPageUnitDetailRework>();
        game.Show("unit-detail");
        int level = UnitOf(page).Level;
        long fireflies = Fireflies();
        game.Driver.Tap("レベルアップ");
        game.Driver.WaitFor<cPopupUnitLevelUp>();
        game.Driver.Tap("自動で選ぶ");
        game.Show("level-up");
        game.Driver.Tap("育成する");
        game.Driver.WaitUntil(() => UnitOf(page).Level > level, "the unit has learnt");
        game.Driver.WaitFor(UnitOf(page).Level.ToString());
        Assert.True(Fireflies() < fireflies);

        game.Driver.Tap("WindowBase/Close");
        int before = page.IconData.Id;
        game.Driver.Tap("Next");
        Assert.NotEqual(before, page.IconData.Id);
    }

    [Fact]
    public void A_support_unit_learns()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        game.Driver.Tap("ユニット");
        game.Driver.Tap("サポート");
        game.Driver.Tap("くわしく見る");
        var page = game.Driver.WaitFor<HomeWindowPageBomDetail>();
        game.Driver.Tap("Raise/Skill");
        game.Driver.WaitFor<BomSkillDialog>();
        game.Show("support-raise");
        game.Driver.Tap("Decide");
        game.Driver.WaitUntil(() => UserData.Instance.GetPossBomFromInvId(page.IconData.Id)!.Skills[0].Level == 2,
            "its skill has risen");
        game.Driver.Wait(3f);
        game.Show("support-detail");
    }

    static PlayerData UnitOf(HomeWindowPageUnitDetailRework page) =>
        GameDataFactory.Instance.CreatePossUnitFromInvId(page.IconData.Id)!;

    static long Fireflies() => cWalletManager.Instance.GetPossessDataList("unit_exp").Values.Sum(static jar => jar.Value);
}
